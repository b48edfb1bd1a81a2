#pragma once
#include "game/Game.h"

class SimpleUITimer;
namespace engine {
class VideoPlayer;
}

// A board in the base that plays short films below a running line of text.
class NewsDisplay : public Component {
public:
    struct VideoModel {
        std::string id;  // "Default" follows every other
        std::string url;
        std::string message, color;
        int repeat = 0;
        std::string Message;
        ::Color Color;
        std::string ClipLocation;  // empty until it is on the device
    };
    struct Videos {
        List<Shared<VideoModel>> items;
    };

    Ref<engine::VideoPlayer> _video;
    Ref<Label> _text;
    Ref<SimpleUITimer> _timer;
    float _screenRectWidth = 0;
    List<Shared<VideoModel>> _videos;
    Routine _showRoutine;
    std::string VideoOverrideID;

    void Init();
    void ShowNext(const std::string& id);
    Routine Show(Shared<VideoModel> data);
    Routine Download(Shared<VideoModel> data);

    void OnCreated() override;

private:
    void Scroll(int times);
};
