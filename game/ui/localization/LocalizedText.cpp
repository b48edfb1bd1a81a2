#include "game/ui/localization/LocalizedText.h"

FIELDS(LocalizedText, BASE(Component), _key, _addBefore, _beforeText, _addAfter, _afterText, _replaceFirst,
       _replaceWhat, _replaceWith)
OPERATIONS(LocalizedText, SetKey)
FIELDS(LocalizeValue, BASE(Component), textValue)
FIELDS(RtlTextUtil, BASE(Component), _isDynamic)

std::string LocalizedText::Key() const {
    return UNBUILT;
}
void LocalizedText::SetKeyOnly(const std::string& key) {
    UNBUILT;
}
void LocalizedText::SetKey(const std::string& key) {
    UNBUILT;
}
void LocalizedText::SetText() {
    UNBUILT;
}
std::string LocalizedText::ReplaceFirst(const std::string& text, const std::string& search,
                                        const std::string& replacement) {
    return UNBUILT;
}
void LocalizedText::OnFirstFrame() {
    UNBUILT;
}

void RtlTextUtil::OnCreated() {
    _textMesh = Get<Label>();
}
void RtlTextUtil::OnEnabled() {
    UNBUILT;
}
void RtlTextUtil::OnDisabled() {
    UNBUILT;
}
Routine RtlTextUtil::ValidateLater() {
    UNBUILT;
    co_return;
}
void RtlTextUtil::Validate() {
    UNBUILT;
}
