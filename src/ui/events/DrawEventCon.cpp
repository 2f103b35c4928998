/*
 * Shows the current floor of the lottery and turns presses into requests to the server. A press on
 * a row finds the page through the open event window, the page checks the floor's state and sends
 * a claim, and the matching Result method redraws once the answer is there. A floor goes from
 * Drawing, when the reward is chosen and lots are opened, to Won and then to Received, which
 * allows the next floor. Floor, tickets and reward are read from the running event each time,
 * while tempListItem and tempListItem_Reward remember which row a request was for.
 */
#include "ui/events/DrawEventCon.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/SceneTween.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/EventActions.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/events/EventPageTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/events/EventPages.h"
#include "ui/events/UICon_Event.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_Event_Draw, Component, FIELDS(ItemIcon, Image_InActive, pick_Effect, Obj_Prize),
          ACTIONS(ClickListItem))
COMPONENT(ListItem_Event_DrawReward, Component, FIELDS(ItemIcon, Text_Name, Button_Select, Obj_Prize),
          ACTIONS(ClickSelect))
COMPONENT(DrawRewardCon, UICon, FIELDS(ListItem_Event_DrawReward, Text_Title, Text_PrizeNote), ACTIONS(Close))
COMPONENT(DrawEventCon, Component,
          FIELDS(Text_EventPeriod, Text_GoodsName, Text_GoodsCnt, Item_Goods, _ItemIcon, Image_Filter, Image_Eff,
                 Button_Type1_Reward, Button_Explain, Obj_Badge, Image_Change, Image_NotSet, Obj_CompleteAllReward,
                 Text_Floor, Text_RewardItemExplain, Text_Reward, Text_Change, list_ListItem_Event_Draw, DrawRewardCon),
          ACTIONS(ClickDrawList, ClickSelectReward, ClickReward, ClickExplain, Draw_ConfirmRecive))
OPTIONAL(DrawEventCon, Draw_ConfirmRecive) // for layouts that ask before a draw

using Kind = enum_EventData;

namespace {
const _TextData_ItemInfo_New* LotItem(const _TextData_DrawEventInfo& lot) {
    return TextDataHolder::GetTextData_ItemInfo().Find(lot.iDrawEvent_ItemIndex);
}
std::optional<DrawEvent> RunningDraw() {
    return EventPages::Running<DrawEvent>(Kind::Draw);
}
// The reward can be chosen, and also changed, until the prize of the floor is drawn.
bool CanChoose() {
    const auto draw = RunningDraw();
    return draw && draw->State == DrawFloor::Drawing;
}
// A floor number above the last one in the table also counts as the top, so no further floor is
// offered there.
bool IsOnTop(const DrawEvent& draw) {
    return static_cast<int64_t>(draw.Floor) >= TextDataHolder::GetTextData_DrawEventInfo().iLastFloor;
}
bool AskForDraw(int request, int order) { // false if nothing was sent
    return EventPages::Claim(request, order, Kind::Draw);
}
// The rows hold no link to their page, so they look it up here. Null while the event window isn't
// open, and the press then does nothing.
Ref<DrawEventCon> DrawPage() {
    const auto window = Opened<UICon_Event>(enum_UICon::UICon_Event);
    return window ? window->drawEventCon() : nullptr;
}
// An explanation that the operator can write into a table; "0" there means that there is none.
std::string OwnExplanation() {
    const std::string& text = TextDataHolder::GetTextData_Define().Value("DrawEvent_Explain");
    return text != "0" ? text : "";
}
} // namespace

void ListItem_Event_Draw::ClickListItem() {
    // Without its cover the lot is already drawn, so the press is ignored.
    if (!IsShown(Image_InActive)) return;
    if (const auto page = DrawPage()) page->ClickDraw(this);
}
void ListItem_Event_DrawReward::ClickSelect() {
    if (const auto page = DrawPage()) page->DrawRewardSelect(this);
}

// --- The list of a floor's rewards

void DrawRewardCon::SetRewardList() {
    Show(_TextData_DrawEventInfo::Lots);
}
void DrawRewardCon::SetSelectRewardList() {
    Show(_TextData_DrawEventInfo::Choices);
}
void DrawRewardCon::Show(int tab) {
    const bool canChoose = tab == _TextData_DrawEventInfo::Choices;
    Text_Title->SetText(Words(canChoose ? "UI.EVENT.DrawEvent.Choices" : "UI.EVENT.DrawEvent.Lots"));
    ShowPart(Text_PrizeNote, !canChoose);
    // Hides the rows of the previous list first, as the new one may be shorter. If no draw is
    // running, the list stays empty.
    for (const auto& row : ListItem_Event_DrawReward) ShowPart(row, false);
    const auto draw = RunningDraw();
    int place = 0;
    for (const auto& [index, lot] : TextDataHolder::GetTextData_DrawEventInfo().m_dicTextData_DrawEventInfo) {
        // Keeps the table rows of this floor and this tab. As place only counts rows that are
        // shown, skipped ones leave no gap: if the second of three table rows belongs to the other
        // tab, the first and third get places 0 and 1.
        if (!draw || lot->iDrawEvent_Level != static_cast<int64_t>(draw->Floor) || lot->iDrawEvent_Tab != tab) continue;
        const auto* item = LotItem(*lot);
        if (!item) continue;
        // Has to come before the next line, which uses the row at this place.
        UIManager::CheckAndCreateTab(ListItem_Event_DrawReward, place);
        ::ListItem_Event_DrawReward& row = *ListItem_Event_DrawReward[place++];
        row.Object().SetActive(true);
        // DrawRewardSelect sends this ID to the server. The list of lots needs none, as its select
        // buttons are hidden.
        if (canChoose) row.ID = index;
        row.ItemIcon->SetItemIcon(item->iItem_Index, lot->iDrawEvent_ItemBoundType, lot->iDrawEvent_ItemQuantity);
        row.Text_Name->SetText(item->GetName(lot->iDrawEvent_ItemBoundType));
        ShowPart(row.Button_Select, canChoose);
        ShowPart(row.Obj_Prize, lot->IsPrize());
    }
}
void DrawRewardCon::Close() {
    Object().SetActive(false);
}

// --- Showing the floor

void DrawEventCon::Open() {
    // Makes the effect of a floor change invisible again. Next_ConfirmRecive turns it white, and
    // NextResult comes back here when the new floor is known.
    Image_Eff->SetColor(Color::White.WithAlpha(0));
    ShowPart(DrawRewardCon, false);
    const auto event = EventPages::Start(*this, Kind::Draw);
    // Start has already hidden the page, and told the player if the event is over.
    if (!event) return;
    const DrawEvent draw{*event};
    if (draw.Floor == 0) return Object().SetActive(false);
    Text_EventPeriod->SetText(Words("DrawEventCon.Open.88.33") + EventPages::Period(*event));
    const auto& items = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
    // Kept for ClickDraw, which names this item when the player has too few, so Open must run
    // before a lot is pressed.
    goodItemInfo = items[draw.Ticket];
    Item_Goods->SetItemIcon(goodItemInfo->iItem_Index, event->IsBound());
    UpadateUI();
    Text_GoodsName->SetText(goodItemInfo->GetName(event->IsBound()));
    ShowPart(Button_Explain, !OwnExplanation().empty());
    SetSelectReward();
    // dic_Event_Draw gives for each position the table row of the drawn item, or 0 while the lot
    // is covered.
    for (int i = 0; i < list_ListItem_Event_Draw.Count(); ++i)
        if (const int* found = Game().dic_Event_Draw.Find(i)) SetListItem(*list_ListItem_Event_Draw[i], i, *found);
}
void DrawEventCon::UpadateUI() {
    if (const auto draw = RunningDraw()) Text_GoodsCnt->SetText(PiecesInText(draw->Tickets));
}

void DrawEventCon::SetListItem(ListItem_Event_Draw& listItem, int arr, int id) {
    listItem.Arr = arr;
    listItem.ID = id;
    // An id that the table lacks is treated like 0, so the lot is shown covered.
    const auto* lot = id == 0 ? nullptr : TextDataHolder::GetTextData_DrawEventInfo().Find(id);
    if (lot && !LotItem(*lot)) return;
    ShowPart(listItem.ItemIcon, lot != nullptr);
    ShowPart(listItem.Image_InActive, !lot);
    // Every redraw removes the frame, so whoever wants it must show it after this call, as
    // DrawResult does.
    ShowPart(listItem.pick_Effect, false);
    ShowPart(listItem.Obj_Prize, lot && lot->IsPrize());
    if (!lot) return;
    listItem.ItemIcon->SetItemIcon(lot->iDrawEvent_ItemIndex, lot->iDrawEvent_ItemBoundType,
                                   lot->iDrawEvent_ItemQuantity);
}

// The button takes the floor's reward once the prize is drawn, and then leads to the next floor.
void DrawEventCon::ShowRewardButton(int state, bool isLastFloor) {
    // While lots are still being drawn, the button is shown but can't be used. Won makes it usable
    // for taking the reward, and Received for going on. On the last floor, Received replaces it
    // with Obj_CompleteAllReward.
    const bool hasReceived = state == DrawFloor::Received, isAllDone = hasReceived && isLastFloor;
    ShowPart(Obj_CompleteAllReward, isAllDone);
    ShowPart(Button_Type1_Reward, !isAllDone);
    SetUsable(Button_Type1_Reward, hasReceived || state == DrawFloor::Won);
    Text_Reward->SetText(Words(hasReceived ? "UI.EVENT.DrawEvent.GoNextFloor" : "UI.EVENT.DrawEvent.ReceiveReward"));
}

bool DrawEventCon::ShowChosenReward(int id) {
    if (id == 0) {
        ShowPart(Image_NotSet, true);
        ShowPart(_ItemIcon, false);
        Text_Change->SetText(Words("DrawEventCon.SetSelectReward.Choose"));
        Text_RewardItemExplain->SetText(Words("UI.EVENT.DrawEvent.CanChoiceReward"));
        return true;
    }
    const auto* reward = TextDataHolder::GetTextData_DrawEventInfo().Find(id);
    const auto* item = reward ? LotItem(*reward) : nullptr;
    // Nothing has been changed yet at this point. SetSelectReward stops on false, so the button
    // for the reward isn't updated either.
    if (!item) return false;
    const bool isBound = reward->iDrawEvent_ItemBoundType;
    ShowPart(Image_NotSet, false);
    ShowPart(_ItemIcon, true);
    _ItemIcon->SetItemIcon(item->iItem_Index, isBound);
    Text_Change->SetText(Words("DrawEventCon.SetSelectReward.Change"));
    Text_RewardItemExplain->SetText(PiecesText(item->GetName(isBound), reward->iDrawEvent_ItemQuantity));
    return true;
}

void DrawEventCon::SetSelectReward() {
    // The list of rewards belongs to the state before this redraw, so it is closed whenever the
    // floor is shown anew.
    ShowPart(DrawRewardCon, false);
    const auto draw = RunningDraw();
    if (!draw) return;
    const int state = draw->State;
    ShowPart(Obj_Badge, state == DrawFloor::Won);
    ShowPart(Image_Filter, state == DrawFloor::Received); // covers the lots of a finished floor
    Text_Floor->SetText(StageText(draw->Floor, "UI.EVENT.DrawEvent.FloorReward"));
    // A floor can't be won before its reward is chosen, so these values must be wrong.
    if (draw->Reward == 0 && state != DrawFloor::Drawing) return Object().SetActive(false);
    if (!ShowChosenReward(static_cast<int>(draw->Reward))) return;
    ShowPart(Image_Change, state == DrawFloor::Drawing);
    ShowRewardButton(state, IsOnTop(*draw));
}

// --- Choosing the floor's reward

void DrawEventCon::ClickDrawList() {
    ShowPart(DrawRewardCon, true);
    DrawRewardCon->SetRewardList();
}
void DrawEventCon::ClickSelectReward() {
    if (!CanChoose()) return;
    ShowPart(DrawRewardCon, true);
    DrawRewardCon->SetSelectRewardList();
}
void DrawEventCon::DrawRewardSelect(const Ref<ListItem_Event_DrawReward>& listItem) {
    // Asks for the state again, as it may have changed since the list was opened. The row is
    // remembered only if the request went out.
    const bool isSent = CanChoose() && AskForDraw(EventClaim::DrawChosen, listItem->ID);
    if (isSent) tempListItem_Reward = listItem;
}
void DrawEventCon::DrawRewardSelectResult() {
    // Takes the remembered row away while testing it, so a second answer to the same choice does
    // nothing. The reward itself is read from the running event, which must hold the new choice by
    // now.
    if (std::exchange(tempListItem_Reward, nullptr)) SetSelectReward();
}

// --- Drawing lots

void DrawEventCon::ClickDraw(const Ref<ListItem_Event_Draw>& lot) {
    const auto draw = RunningDraw();
    // The position is looked up in the game's data rather than in the row, as the row may be
    // behind.
    const int* found = Game().dic_Event_Draw.Find(lot->Arr);
    if (!draw || !found) return;
    if (draw->Reward == 0) return ToastWords("SYSTEM.ERROR.DrawEvent.ChoiceRewardFirst");
    if (draw->Tickets <= 0)
        return GameScreen::Toast(ShortageText(goodItemInfo->GetName(EventPages::Running(Kind::Draw)->IsBound()), 1, 0,
                                              "UI.EVENT.DrawEvent.Error.NotEnough"));
    // Either source is enough. If the row still has ID 0 but the game's data says 37, the lot is
    // shown with table row 37 and nothing is sent.
    const bool isDrawn = lot->ID != 0 || *found != 0;
    if (isDrawn) return SetListItem(*lot, lot->Arr, *found); // its row may not show it yet
    const bool isSent = AskForDraw(EventClaim::Drawn, lot->Arr);
    if (!isSent) return;
    // The frame moves on only after the request is sent. The answer names the item but not the
    // position, so the row has to be remembered; it stays remembered after the answer, so that the
    // next draw can remove its frame.
    if (tempListItem) ShowPart(tempListItem->pick_Effect, false);
    tempListItem = lot;
}
void DrawEventCon::Draw_ConfirmRecive(bool confirm) {
    // Sends the position of the remembered lot again; without one, a yes sends nothing.
    if (confirm && tempListItem) AskForDraw(EventClaim::Drawn, tempListItem->Arr);
}
void DrawEventCon::DrawResult(int did) {
    const auto* lot = TextDataHolder::GetTextData_DrawEventInfo().Find(did);
    // An answer can't be shown without a table row for its item and a lot to put it on.
    if (!lot || !tempListItem) return;
    UpadateUI();
    const bool isPrize = lot->IsPrize();
    // Only the prize changes the state of the floor, so the reward button and the badge are
    // redrawn just for it. Other lots change no more than the ticket count.
    if (isPrize) SetSelectReward();
    Game().OutPoolEffect_UI(isPrize ? "UI_EFF_ListItem_DrawEvent" : "UI_EFF_BMEquip_Daily", &tempListItem->Object());
    if (isPrize) ToastWords("UI.DrawEventCon.DrawPrize", true);
    SetListItem(*tempListItem, tempListItem->Arr, did);
    // Must follow SetListItem, which hides the frame.
    ShowPart(tempListItem->pick_Effect, true);
}

// --- Taking the floor's reward and going to the next floor

void DrawEventCon::ClickReward() {
    const auto draw = RunningDraw();
    // There is nothing to take before a reward is chosen and the prize is drawn.
    if (!draw || draw->Reward == 0 || draw->State == DrawFloor::Drawing) return;
    UIManager& windows = *UIManager::instance;
    if (draw->State == DrawFloor::Won)
        windows.ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, &DrawEventCon::Reward_ConfirmRecive},
                                 Words("SYSTEM.MESSAGE.WantReceiveReward"));
    else if (!IsOnTop(*draw))
        windows.ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, &DrawEventCon::Next_ConfirmRecive},
                                 Words("UI.EVENT.DrawEvent.WantNextFloor"));
}
void DrawEventCon::Reward_ConfirmRecive(bool confirm) {
    // The claim is for the whole floor, so it needs no position and sends 0.
    if (confirm) AskForDraw(EventClaim::DrawTaken, 0);
}
void DrawEventCon::RewardResult() {
    // By now the running event should say Received, which turns the button into the one for the
    // next floor and covers the lots.
    SetSelectReward();
}
void DrawEventCon::Next_ConfirmRecive(bool confirm) {
    // A no ends here without sending anything, and the effect below is played only for a request
    // that went out.
    const bool isSent = confirm && AskForDraw(EventClaim::DrawGoesOn, 0);
    if (!isSent) return;
    Image_Eff->SetColor(Color::White);
    if (const auto animation = Image_Eff->Object().GetComponentInChildren<SceneTween>(true)) animation->Restart();
}
void DrawEventCon::NextResult() {
    // The whole page is filled again, since the floor, its lots and the chosen reward all change
    // together.
    if (Object().ActiveInHierarchy()) Open(); // not if the player has gone to another page
}

// --- Explanations

void DrawEventCon::ClickExplain() {
    const std::string text = OwnExplanation();
    // Open hides the button when there is no text; this check covers a press that arrives anyway.
    if (!text.empty()) UIManager::instance->ConfirmWin_Explain(text, UsualWords, nullptr);
}
std::string DrawEventCon::GetExplain() {
    return EventPages::Explanation("UI.EVENT.DrawEventDetail");
}
void DrawEventCon::ClickExplainButton() {
    EventPages::Explain(GetExplain());
}
