#include "game/worldentry/districts/NewsDisplay.h"

#include "engine/sound/VideoPlayer.h"
#include "game/ui/widgets/Countdowns.h"

FIELDS(NewsDisplay, _video, _text, _timer, _screenRectWidth, _videos, VideoOverrideID)
FIELDS(NewsDisplay::VideoModel, id, url, message, color, repeat)
FIELDS(NewsDisplay::Videos, items)

void NewsDisplay::Init() { UNBUILT; }
void NewsDisplay::ShowNext(const std::string& id) { UNBUILT; }
Routine NewsDisplay::Show(Shared<VideoModel> data) { return UNBUILT; }
Routine NewsDisplay::Download(Shared<VideoModel> data) { return UNBUILT; }
void NewsDisplay::OnCreated() { Init(); }
