#pragma once
#include "game/Game.h"

// A picture or film that the player adds to a message.
struct Attachment {
    std::string name;
    Ref<Texture> picture;
    std::string film;  // the file's bytes

    bool IsEmpty() const { return !picture && film.empty(); }
    std::string Jpeg() const;

    // Lets the player choose from the gallery, and asks for the permission first. What can't be read, or is larger than
    // a message may be, is told the player.
    static void Choose(int longestSide, bool alsoFilms, std::function<void(Attachment&)> chosen);
};

// Where a form shows what was added, and takes it away again.
class AttachmentField : public Component {
public:
    Ref<SceneObject> empty, picked;
    Ref<RawImage> preview;
    Ref<Label> fileName;
    int longestSide = 2048;
    bool alsoFilms = true;
    Attachment attachment;

    void Show(const Attachment& chosen);
    void Choose();
    void Remove() { Show({}); }
    void OnFirstFrame() override { Show(attachment); }
};
