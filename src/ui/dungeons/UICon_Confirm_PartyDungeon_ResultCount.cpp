/*
 * Lets the player choose a number of reward sets with a slider and sends that number to the
 * server. Confirm_PartyDungeon_ResultCount must run first: it finds the dungeon the player has
 * left, stores it in _Info and sets the slider's range. The buttons only move the slider, while
 * SliderChange derives the number, the cost and the rewards from it. ClickApply sends the number
 * that SliderChange stored last.
 */
#include "ui/dungeons/UICon_Confirm_PartyDungeon_ResultCount.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/state/DungeonVisits.h"
#include "game/state/OwnState.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/PartyRewards.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/dungeons/TextData_PartyDungeon.h"
#include "ui/dungeons/DungeonResult.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_Confirm_PartyDungeon_ResultCount, UICon,
          FIELDS(_SliderCon, _Icon_Ticket, _Text_TicketCount, _Arr_ItemIcon_Back, _Arr_ItemIcon, _Text_Count,
                 Text_Tickets),
          ACTIONS(SliderChange, ClickPlus, ClickMinus, ClickMin, ClickMax, ClickApply, EscapeClose))

void UICon_Confirm_PartyDungeon_ResultCount::Confirm_PartyDungeon_ResultCount() {
    const LeftPartyDungeon& left = OwnState<LeftPartyDungeon>();
    _Info = TextDataHolder::GetTextData_PartyDungeon().Find(left._i32_ID, left._i32_Difficulty);
    // Without an entry for this dungeon and difficulty the window isn't activated, and
    // SliderChange does nothing either.
    if (!_Info) return;
    Object().SetActive(true);
    ClosesByBackKey();
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    const int ticket = defines._i32Party_Dungeon_TicketID;
    // The tickets that count towards the range are capped by the table: with 30 held and a limit
    // of 10, the slider is set up for 10.
    const int tickets = std::min(Game().CountToSpend(ticket), defines._i32Party_Dungeon_ResultCount);
    _SliderCon->SetRange(1, static_cast<float>(PartyRewards::MostSets(tickets, _Info->iNeed_TicketCount)));
    _SliderCon->SetValue(_SliderCon->Min());
    _Icon_Ticket->SetItemIcon(ticket, false, PartyRewards::TicketsForOne(_Info->iNeed_TicketCount));
    // Called directly, so that the texts and rewards are filled in even if setting the slider's
    // value reports no change.
    SliderChange();
}

void UICon_Confirm_PartyDungeon_ResultCount::SliderChange() {
    if (!_Info) return;
    // The slider's value can lie between whole numbers and is rounded down, so 2.9 counts as 2
    // sets.
    _i32_CurValue = TruncateToInt<int>(std::floor(_SliderCon->Value()));
    _Text_TicketCount->SetText(TimesBeside(_i32_CurValue));
    const int cost = _i32_CurValue * PartyRewards::TicketsForOne(_Info->iNeed_TicketCount);
    const int ticket = TextDataHolder::GetTextData_Define()._i32Party_Dungeon_TicketID;
    // All tickets held, without the cap used for the slider's range, as this number is also shown
    // to the player.
    const int held = Game().CountToSpend(ticket);
    // With 3 sets at 2 tickets each the cost is 6: a player with 5 tickets reads that the reward
    // waits, one with 6 reads the cost and what he holds.
    Text_Tickets->SetText(held < cost
                              ? Words("UI.PARTYDUNGEON.REWARD_WAITS")
                              : GameMain::GetTranslationFile("UI.PARTYDUNGEON.REWARD_TICKETS", {"<COUNT>", "<HELD>"},
                                                             {PiecesInText(cost), PiecesInText(held)}));
    const RewardThings things = RewardThings::ForClearing(_Info->Rewards(), _i32_CurValue);
    ShowCountedRewards(things, _Arr_ItemIcon_Back, _Arr_ItemIcon, _Text_Count);
}
void UICon_Confirm_PartyDungeon_ResultCount::ClickPlus() {
    // _i32_CurValue isn't changed here, as SliderChange is the one place that sets it and the
    // texts that belong to it.
    _SliderCon->SetValue(_SliderCon->Value() + 1);
}
void UICon_Confirm_PartyDungeon_ResultCount::ClickMinus() {
    _SliderCon->SetValue(_SliderCon->Value() - 1);
}
void UICon_Confirm_PartyDungeon_ResultCount::ClickMin() {
    _SliderCon->SetValue(_SliderCon->Min());
}
void UICon_Confirm_PartyDungeon_ResultCount::ClickMax() {
    _SliderCon->SetValue(_SliderCon->Max());
}
void UICon_Confirm_PartyDungeon_ResultCount::ClickApply() {
    Game().networkMain->PartyDungeon_Reward(_i32_CurValue);
    Close(); // the server's answer shows the rewards
}
