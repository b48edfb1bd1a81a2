/*
 * Shows a request for units as a chat line and lets other members answer it. Init fills the line
 * from the chat message and, if the donation request is known, from its text and capacity. A click
 * leads through onClickAction to Donate, which checks for a replay and an empty army, asks the
 * server how the request stands and opens the donation popup with the answer.
 */
#include "game/alliance/UIChatRequest.h"

#include "game/alliance/UnitDonations.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/UIPopupGetSomeUnits.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/runtime/Features.h"
#include "game/core/util/BattleHelper.h"
#include "game/data/player/Player.h"
#include "game/hud/HoveringFamily.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/ChatManager.h"
#include "game/social/ChatRecords.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

FIELDS(UIChatRequest, _txtDescription, _txtButton, _progress, _button)
OPERATIONS(UIChatRequest, OnClick)

static Shared<RequestAllUnitsDonationsResponseElement> RequestOf(const ServerChatResponse& line) {
    // Donation requests are found by the id of their chat line; the result is null if there's
    // none.
    return Velmo::Game::Instance->Features->AllianceUnitDonations->Find(line._id);
}

void UIChatRequest::Init(const Shared<ServerChatResponse>& data) {
    _data = data;
    // Other kinds of message are stored but get no text and no click action here.
    if (data->action != "unit-donation-request") return;
    _txtButton->SetKey("donate");
    _txtDescription->SetText(data->msg);
    if (auto request = RequestOf(*data)) {
        // The usual message is a marker and not text to show, so it's swapped for a localized
        // hint.
        bool isUsual = request->message == AllianceUnitDonations::UsualMessage;
        _txtDescription->SetText(isUsual ? Words("ask_for_units_hint")
                                         : ServerChatResponse::WithTags(request->message));
        // The whole is used plus free: 3 used and 7 free show as 3 of 10.
        _progress->Set(request->usedCapacity, request->usedCapacity + request->freeCapacity);
    }
    // Nobody donates to their own request, so the player's own line has no button.
    _button->Object()->SetActive(!Player::HasThisId(data->user->id));
    onClickAction = [this] { Donate(); };
}

void UIChatRequest::Donate() {
    if (WorldSettingsData::Current().isReplay) return SystemMessages::AddWarningMessage(Words("w_cant_during_replay"));
    if (Managers::Recruitment()->CurrentArmySize() < 1) {
        GameUI::GetWindow<UIPopupGetSomeUnits>()->Open("w_recruitTitle", "NO_UNITS_TO_DONATE", [](bool accepted, bool) {
            if (accepted) BattleHelper::GoTraining();
        });
        if (ChatManager::Instance && ChatManager::Instance->isOpen()) ChatManager::Instance->HideChat();
        return;
    }
    // Looked up again at the click, since the request may have gone since Init.
    auto request = RequestOf(*_data);
    if (!request) return;
    // Captures nothing, so the answer can still be handled after this line has left the chat.
    auto shown = [](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        HoveringPopups::TroopDonations()
            ->Init(New<UnitDonationStatus>(answer.GetData<UnitDonationStatus>()), HoveringTroopDonations_Type::Default)
            ->Open(HoveringPopups::Touch(), PivotPosition::left);
    };
    Network::HandledRequest()->GetUnitDonationStatus(request->userId, Free(shown));
}
