/*
 * Shows the rewards for levels as a row of steps and handles their claims. SetLevelUp fills the
 * rows from dic_Event_Level, and each row derives its look from the own character's level and from
 * bReward. A press goes from the row to the page, which refuses it, claims at once or asks for
 * confirmation first, depending on the level and on whose levels count. Claim keeps the row in
 * tempListItem, so that RewardResult can draw that row again.
 */
#include "ui/events/LevelAttainCon.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/enums/EventActions.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/events/EventPages.h"
#include "ui/events/UICon_Event.h"
#include "ui/framework/OpenWindows.h"
#include "ui/items/ItemIcon_New.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_LevelAttain, ListItem, FIELDS(_ItemReward, _Button_Confirm, _Text_Level, Text_Reward, _Obj_Complete),
          ACTIONS(ClickReward))
COMPONENT(LevelAttainCon, Component,
          FIELDS(Text_EventPeriod, _Text_OtherCharName, _List_LevelAttain, ScrollRect_Progress, _Image_Lock), ACTIONS())

using Kind = enum_EventData;

// Reads the event anew on each call, so a choice made in the meantime counts. It returns Nobody
// both when no character is chosen and when the event doesn't run.
static int WhoIsChosen() {
    const auto event = EventPages::Running<LevelEvent>(Kind::LevelUp);
    return event ? event->WhoseLevels : LevelsOf::Nobody;
}

// --- A step

void ListItem_LevelAttain::SetListItem(const std::shared_ptr<EventData_2>& data, int iStep) {
    const bool isKnown = TextDataHolder::GetTextData_ItemInfo().Find(data->Item()) != nullptr;
    Object().SetActive(isKnown);
    if (!isKnown) return;
    EventPages::ShowReward(_ItemReward, *data, Text_Reward);
    _Text_Level->SetText(NeededLevelText(data->Needs()) + " " + Words("UI.EVENT.LevelAttainCon.LevelAttain"));
    _eventData = data;
    _iStep = iStep;
    RewardCheck();
}
void ListItem_LevelAttain::RewardCheck() {
    // TellsWhy keeps the button open to presses before the level is reached, so that the page's
    // ClickReward can say that the level is too low.
    EventPages::ShowClaim(_Button_Confirm, _Obj_Complete, EventPages::StateOf(CompleteCheck(), _eventData->bReward),
                          EventPages::EarlyPress::TellsWhy);
}
bool ListItem_LevelAttain::CompleteCheck() const {
    const Ref<PC> me = OwnCharacter();
    // Without an own character, no step is complete. The needed level itself is enough: for 30,
    // level 30 passes and 29 doesn't.
    return me && me->level >= _eventData->Needs();
}
void ListItem_LevelAttain::ClickReward() {
    if (const auto page = Object().GetComponentInParent<LevelAttainCon>()) page->ClickReward(this);
}

// --- The page

void LevelAttainCon::SetLevelUp(bool bClick) {
    const auto event = EventPages::Start(*this, Kind::LevelUp);
    if (!event) return;
    Text_EventPeriod->SetText(Words("ExchangeEventCon.Open.63.33") + EventPages::Period(*event));
    for (const auto& row : _List_LevelAttain) ShowPart(row, false);
    for (const auto& [step, reward] : Game().dic_Event_Level) {
        // The step is also the index of the row, so this call has to come before the list is
        // indexed; the layout may have fewer rows than there are steps.
        UIManager::CheckAndCreateTab(_List_LevelAttain, step);
        _List_LevelAttain[step]->SetListItem(reward, step);
    }
    if (bClick) ScrollToNext();
    const bool isOthers = WhoIsChosen() == LevelsOf::Another;
    ShowPart(_Image_Lock, isOthers);
    if (isOthers)
        _Text_OtherCharName->SetText(Words("UI.LEVELUP_EVENT.OTHER_CHAR_NAME") + PlayerText(Game().LevelupCharName));
}

void LevelAttainCon::ScrollToNext() {
    int shown = 0, reached = 0;
    for (const auto& row : _List_LevelAttain) {
        // Hidden rows must be skipped before CompleteCheck, which reads _eventData: a row that was
        // never filled has none.
        if (!IsShown(row)) continue;
        ++shown;
        if (row->CompleteCheck()) ++reached;
    }
    // The number of reached steps serves as the index of the next one, which fits as long as the
    // levels rise from step to step. With 10 rows and 3 reached, the position is 3/9, about 0.33;
    // with all 10 reached, next is held at 9 and the position is 1.
    const int last = shown - 1, next = std::min(reached, last);
    // With one row there is nothing to scroll, and the division below would be by zero.
    if (last < 1) return;
    ScrollRect_Progress->Content->RebuildNow(); // some rows may be new
    ScrollRect_Progress->SetHorizontalPosition(static_cast<float>(next) / static_cast<float>(last));
}

void LevelAttainCon::Claim(const Ref<ListItem_LevelAttain>& row) {
    const bool isSent = EventPages::Claim(EventClaim::Level, row->_iStep, Kind::LevelUp);
    // Changes only if a request went out. Otherwise a refused press would replace the row of an
    // earlier claim, and RewardResult would draw the wrong one.
    if (isSent) tempListItem = row;
}

void LevelAttainCon::ClickReward(const Ref<ListItem_LevelAttain>& listItem) {
    if (!listItem->CompleteCheck()) return ToastWords("UI.LEVELUP_EVENT.ERROR.LACK_LEVEL");
    if (WhoIsChosen() == LevelsOf::Another)
        return GameScreen::Refuse(Words("UI.LEVELUP_EVENT.CHARSELECT_ERROR"), EventPages::LogAnswer);
    if (WhoIsChosen() != LevelsOf::Nobody) return Claim(listItem);
    // Keeps the row while the dialog is open, since its answer carries just yes or no.
    wantedItem = listItem;
    UIManager::instance->ConfirmWin_CheckTyping(Words("LevelAttainCon.ClickReward.197.55"),
                                                {this, &LevelAttainCon::ConfirmReward},
                                                {.Content = Words("UI.LEVELUP_EVENT.CHARSELECT_WANNING"),
                                                 .Title = Words("LevelAttainCon.ClickReward.197.79"),
                                                 .Yes = Words("LevelAttainCon.ClickReward.197.159"),
                                                 .No = Words("LevelAttainCon.ClickReward.197.153")});
}
void LevelAttainCon::ConfirmReward(bool confirm) {
    if (confirm && wantedItem) Claim(wantedItem);
    // Cleared after either answer, so that a later yes can't claim an old row.
    wantedItem = nullptr;
}
void LevelAttainCon::RewardResult() {
    if (!tempListItem) return;
    // Takes the record from the game's data again instead of the one the row holds, so that the
    // row shows the current bReward.
    const auto reward = Game().dic_Event_Level.Get(tempListItem->_iStep);
    if (!reward) return;
    tempListItem->SetListItem(reward, tempListItem->_iStep);
}
