#pragma once
#include "game/net/Packets.h"

class CharacterData;
struct AttachmentServerData;
enum class CapoAttachmentType;

// What heroes wear. The server is asked first; the callback runs once the hero is dressed.
struct HeroGear {
    static void Wear(Ptr<CharacterData> hero, const Shared<AttachmentServerData>& piece, LaterCall<> done);
    static void TakeOff(Ptr<CharacterData> hero, CapoAttachmentType slot, LaterCall<> done);
    static Shared<AttachmentServerData> Worn(Ptr<CharacterData> hero, CapoAttachmentType slot);
    static void Redress(CharacterData& hero);
    static void ShowAbility(Ptr<CharacterData> hero);  // in a bubble beside the finger
};
