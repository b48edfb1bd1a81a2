/*
 * Puts gear on heroes, takes it off and opens the bubble of a hero's ability. Wear and TakeOff
 * send a request and leave the local records alone until the answer comes; a refusal ends in a
 * warning, without the caller's callback. On success the records change first, then a message goes
 * out, and the callback runs last.
 */
#include "game/army/heroes/HeroGear.h"

#include "game/account/Analytics.h"
#include "game/army/HeroesManager.h"
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/characters/scene/Hero.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/pools/Pooling.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterData.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/hud/HoveringHeroAbility.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/render/ui/RenderComponents.h"
#include "game/ui/localization/Words.h"

using Slot = CapoAttachmentType;

// The hero's record holds just the id of the piece in a slot; the manager turns it into the piece.
Shared<AttachmentServerData> HeroGear::Worn(Ptr<CharacterData> hero, Slot slot) {
    return Managers::Attachments()->GetAttachmentServerDataByID(hero->ServerItem()->GetAssignedAttachment(slot));
}

// The hero at home wears it, too, and stays on its altar.
void HeroGear::Redress(CharacterData& hero) {
    // A hero without a figure in the pool is left alone, so a change of gear doesn't create one.
    if (!Pooling::HasInstanceOfHero(hero.id())) return;
    auto figure = Pooling::GetHero(hero.id(), false, false, false, false, true);
    if (figure->LevelRenderer) figure->LevelRenderer->Initialize(&hero, LodQualityEnum::Low);
}
static void Tell(const char* what, const AttachmentServerData& piece, const CharacterData& hero) {
    SystemMessages::AddMessage(Words(what, piece.attachmentData()->Name(), hero.Name()));
    EventsManager::TellSystem("ServerAcceptedAssign");
}
// Shows the warning itself, so callers only have to stop on true.
static bool IsRefused(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) SystemMessages::AddWarningMessage(answer.errorMessage());
    return !answer.IsSuccessfull;
}

static void PutOn(CharacterData& hero, AttachmentServerData& piece) {
    auto record = hero.ServerItem();
    // The slot's old piece is released and the new one taken from its former wearer before the new
    // link is written; done afterwards, the second call would undo that link.
    GameUtility::UnassignAttachmentById(record->GetAssignedAttachment(piece.Type()), piece.Type());
    GameUtility::UnassignAttachmentById(piece.id, piece.Type());  // another hero may have worn it
    // The link is kept on both sides, piece and hero, and both are written before Redress sets up
    // the look again. Types other than LEGS and TORSO end up in the weapon field.
    piece.assignedCapo = hero.id();
    (piece.Type() == Slot::LEGS    ? record->assignedLegArmor
     : piece.Type() == Slot::TORSO ? record->assignedTorsoArmor
                                   : record->AssignedWeaponId) = piece.id;
    HeroGear::Redress(hero);
    Tell("info_assignedAttach", piece, hero);
}
void HeroGear::Wear(Ptr<CharacterData> hero, const Shared<AttachmentServerData>& piece, LaterCall<> done) {
    // Holds the shared piece by value, so it lives until the answer arrives.
    auto answered = [hero = Ref<CharacterData>(hero), piece, done](HandledNetworkResponse& answer) {
        if (IsRefused(answer)) return;
        PutOn(*hero, *piece);
        if (piece->Type() == Slot::WEAPON) GameplayAnalytics::LogCustomAction("Weapon", "Assigned");
        done();
    };
    Network::HandledRequest()->RequestAssignAttachment(piece->id, hero->id(), Bound(&*Managers::Heroes(), answered));
}
void HeroGear::TakeOff(Ptr<CharacterData> hero, Slot slot, LaterCall<> done) {
    auto answered = [hero = Ref<CharacterData>(hero), slot, done](HandledNetworkResponse& answer) {
        // Looked up when the answer arrives, as the slot may have changed since the request; if it
        // is empty by then, done doesn't run.
        auto piece = Worn(hero, slot);
        if (IsRefused(answer) || !piece) return;
        GameUtility::UnassignAttachmentById(piece->id, slot);
        Tell("info_unassignedAttach", *piece, *hero);
        done();
    };
    Network::HandledRequest()->RequestRemoveAttachment(ToText(hero->id()), ToText(slot),
                                                       Bound(&*Managers::Heroes(), answered));
}

void HeroGear::ShowAbility(Ptr<CharacterData> hero) {
    if (hero->GetAbility())
        HoveringPopups::HeroAbilityInfo()->Init(hero)->Open(HoveringPopups::Touch(), PivotPosition::topRight);
}
