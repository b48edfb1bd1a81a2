#pragma once
#include "game/Game.h"

// Shows the text of a key on the label of its object, and follows the language.
class LocalizedText : public Component {
public:
    std::string _key;
    bool _addBefore = false;
    std::string _beforeText;
    bool _addAfter = false;
    std::string _afterText;
    bool _replaceFirst = false;
    std::string _replaceWhat, _replaceWith;
    Ref<Label> _textMesh;

    std::string Key() const;
    void SetKeyOnly(const std::string& key);  // without showing it
    void SetKey(const std::string& key);
    void SetText();
    static std::string ReplaceFirst(const std::string& text, const std::string& search, const std::string& replacement);

    void OnFirstFrame() override;
};

// Carries a key for code that looks for it.
class LocalizeValue : public Component {
public:
    std::string textValue;
};

// Prepares a text that didn't come from the dictionary (a player's name, a chat line) for languages that run to the
// left.
class RtlTextUtil : public Component {
public:
    bool _isDynamic = false;  // by the text itself, in place of the language
    bool _isArabic = false;
    Ref<Label> _textMesh;

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    Routine ValidateLater();
    void Validate();
};
