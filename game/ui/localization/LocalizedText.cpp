/*
 * Puts dictionary texts on labels and prepares other texts for languages that run to the left.
 * LocalizedText builds its string anew from the key at the first frame, on SetKey and at a
 * language change. RtlTextUtil instead rewrites what the label already holds, so each turn has to
 * be undone before the next.
 */
#include "game/ui/localization/LocalizedText.h"

#include "engine/text/TextLayout.h"
#include "game/ui/localization/LocalizationManager.h"

FIELDS(LocalizedText, _key, _addBefore, _beforeText, _addAfter, _afterText, _replaceFirst, _replaceWhat, _replaceWith)
OPERATIONS(LocalizedText, SetKey)
FIELDS(LocalizeValue, textValue)
FIELDS(RtlTextUtil, _isDynamic)

std::string LocalizedText::Key() const { return Trim(_key); }
void LocalizedText::SetKeyOnly(const std::string& key) { _key = Trim(key); }
void LocalizedText::SetKey(const std::string& key) {
    SetKeyOnly(key);
    if (!_textMesh) _textMesh = Get<Label>();
    SetText();
}

void LocalizedText::SetText() {
    // A call that comes too early does nothing; the first frame or the next language change makes
    // up for it.
    if (!LocalizationManager::instance || !LocalizationManager::instance->IsReady() || !_textMesh) return;
    if (Key().empty()) return _textMesh->SetText("");
    std::string text = _beforeText + Words(Key()) + _afterText;
    bool rightToLeft = LocalizationManager::RequiresRTL();
    // Turned only after _beforeText and _afterText are joined on, so that the three parts keep
    // their order.
    if (rightToLeft) text = LocalizationManager::Reverse(text);
    _textMesh->SetRightToLeft(rightToLeft);
    _textMesh->SetText(_replaceFirst ? ReplaceFirst(text, _replaceWhat, _replaceWith) : text);
}

std::string LocalizedText::ReplaceFirst(const std::string& text, const std::string& search,
                                        const std::string& replacement) {
    // An empty search would be found at 0 and put the replacement in front, so it counts as not
    // found.
    size_t at = search.empty() ? text.npos : text.find(search);
    return at == text.npos ? text : text.substr(0, at) + replacement + text.substr(at + search.size());
}

void LocalizedText::OnFirstFrame() {
    _textMesh = Get<Label>();
    LocalizationManager::OnLanguageChanged.AddOnce(this, &LocalizedText::SetText);
    SetText();
}

// ---- Texts that didn't come from the dictionary --------------------------------------------------------------------

void RtlTextUtil::OnCreated() { _textMesh = Get<Label>(); }

void RtlTextUtil::OnEnabled() { StartRoutine(ValidateLater()); }

// Whoever fills the label in this frame has done so by then.
Routine RtlTextUtil::ValidateLater() {
    co_await engine::EndOfFrame();
    Validate();
}

void RtlTextUtil::Validate() {
    if (!_textMesh) return;
    _isArabic =
        _isDynamic ? LocalizationManager::HasArabicCharacters(_textMesh->Text()) : LocalizationManager::RequiresRTL();
    if (_isArabic) _textMesh->SetText(LocalizationManager::Reverse(engine::ShapeRtl(_textMesh->Text())));
    _textMesh->SetRightToLeft(_isArabic);
}

// Turns the text back; otherwise the next OnEnabled would reverse a text that is already reversed.
void RtlTextUtil::OnDisabled() {
    if (_isArabic && _textMesh) _textMesh->SetText(LocalizationManager::Reverse(_textMesh->Text()));
}
