/*
 * Shows the result of a tower floor and sends the player's choice to the server. WayOn turns the
 * result, the entries left and the current floor into one action, from which UI_Setting picks the
 * buttons and DelayForWarp the automatic answer, so both agree on the same rules. Clicks and the
 * countdown end in Answer, which sends the action and stops the countdown. The choice to keep
 * going is stored in the preferences.
 */
#include "ui/dungeons/UICon_Confirm_InfinityTower.h"

#include "engine/Preferences.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/PlaceRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "protocol/enums/DungeonActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TowerTables.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/RewardIcons.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_Confirm_InfinityTower, UICon,
          FIELDS(_Text_EXP, _Text_Confirm, _Arr_Reward_Item_Parents, _Arr_Reward_Item, _Btn_Next, _Btn_Quit,
                 _Btn_Accept, _Btn_Retry, Text_Title, Text_Why, Text_Entries, Con_Exp),
          ACTIONS(ClickNext, ClickQuit, ClickAccept, ClickRetry, EscapeClose))

// The server tells the next floor only when the player enters it.
static int FloorHere() {
    return Game().icur_Floor;
}

bool UICon_Confirm_InfinityTower::KeepsGoing() {
    return Preferences().GetInt("InfinityTower_KeepGoing") == 1;
}
void UICon_Confirm_InfinityTower::SetKeepsGoing(bool on) {
    Preferences().SetInt("InfinityTower_KeepGoing", on ? 1 : 0);
}
bool UICon_Confirm_InfinityTower::IsNextTooHard() {
    // Above the last floor of the table there is no entry, and the answer is then false.
    const auto* next = TextDataHolder::GetTextData_InfinityTower().dic_InfinityTower.Get(FloorHere() + 1);
    return next && !IsGrownForPlace(next->i32RecommnedMyungHo);
}
int UICon_Confirm_InfinityTower::TriumphSeconds() {
    const auto* floor = TextDataHolder::GetTextData_InfinityTower().dic_InfinityTower.Get(FloorHere());
    return floor && floor->HasBoss() ? Limits::SecondsOfTriumph : 0;
}
std::string UICon_Confirm_InfinityTower::EntriesText() {
    const auto [left, ofAll] = EntriesInto(DungeonUITab::Training);
    return TimesLeftText(left, ofAll, Words("UI.TRAINING_DUNGEON.ENTRIES"));
}
static bool IsAtTheTop() {
    // Standing on the highest floor isn't enough: it must also have been cleared, or a win there
    // still leads to Next.
    return FloorHere() == Game().imax_Floor && Game().bclear_MaxFloor;
}
// What follows a result: the buttons offer it, and it happens by itself when the player has chosen to keep going. Empty
// for an unknown result.
static std::optional<int> WayOn(int result) {
    using Tower = UICon_Confirm_InfinityTower;
    // Checked before the result, so without entries even a cleared floor leads to Leave rather
    // than Next.
    if (EntriesInto(DungeonUITab::Training).Left == 0) return TowerAction::Leave;
    if (result == Tower::Failed) return TowerAction::Again;
    if (result != Tower::Cleared) return std::nullopt;
    return IsAtTheTop() ? TowerAction::Leave : TowerAction::Next;
}

void UICon_Confirm_InfinityTower::Confirm_InfinityTower(int iResult, const RewardThings& things, int64_t iEXP) {
    Object().SetActive(true);
    ClosesByBackKey();
    const bool isLost = iResult == Failed;
    Text_Title->SetText(Words(isLost ? "UI.TRAINING_DUNGEON.LOST" : "UI.TRAINING_DUNGEON.WON"));
    ShowPart(Text_Why, isLost);
    const Ref<PC> me = OwnCharacter();
    // If the player's character can't be found, he counts as not fallen, and the text says that
    // the time is up.
    const bool hasFallen = me && me->deadOrAlive == DeadOrAlive::DEAD;
    WriteText(Text_Why, Words(hasFallen ? "UI.TRAINING_DUNGEON.FALLEN" : "UI.TRAINING_DUNGEON.TIME_IS_UP"));
    ShowPart(Con_Exp, !isLost);
    UI_Setting(iResult, iEXP);
    ShowRewardItems(_Arr_Reward_Item, things, _Arr_Reward_Item_Parents);
    // A countdown from an earlier result must end first, or it could answer for this one.
    Stop(waiting);
    if (KeepsGoing()) Start(waiting, DelayForWarp(iResult));
}
void UICon_Confirm_InfinityTower::UI_Setting(int iResult, int64_t iEXP) {
    const std::optional<int> way = WayOn(iResult);
    // With no known way on, the experience, the buttons and the entries stay as they were.
    if (!way) return;
    const bool isOver = way == TowerAction::Leave;
    _Text_EXP->SetText(ExpText(iEXP));
    ShowPart(_Btn_Next, way == TowerAction::Next);
    ShowPart(_Btn_Retry, way == TowerAction::Again);
    ShowPart(_Btn_Quit, !isOver);
    ShowPart(_Btn_Accept, isOver);
    // This text goes with leaving by itself, so it needs both: no way on and the choice to keep
    // going.
    ShowPart(_Text_Confirm, isOver && KeepsGoing());
    WriteText(Text_Entries, EntriesText());
}

// --- Going on or leaving

void UICon_Confirm_InfinityTower::Answer(int action) {
    // The floor sent is the current one, even for Next; the action alone says where to go.
    Game().networkMain->TowerEnter(FloorHere(), action);
    Stop(waiting);
}
void UICon_Confirm_InfinityTower::ClickNext() {
    Answer(TowerAction::Next);
}
void UICon_Confirm_InfinityTower::ClickQuit() {
    Answer(TowerAction::Leave);
}
void UICon_Confirm_InfinityTower::ClickAccept() {
    ClickQuit();
}
void UICon_Confirm_InfinityTower::ClickRetry() {
    Answer(TowerAction::Again);
}

Routine UICon_Confirm_InfinityTower::DelayForWarp(int iResult) {
    co_await Seconds(1);
    // The time for the boss's fall has passed before the window opened.
    const int waited = iResult == Cleared ? TriumphSeconds() : 0;
    // Counts down once a second. After a lost floor it shows 9 to 1, so the answer goes out about
    // 10 seconds after the start, with the second waited above. If TriumphSeconds were 3, a
    // cleared floor would count from 6. If it were 9 or more, the loop would be skipped.
    for (int left = SecondsToRead - waited; left > 0; --left) {
        CountDown::Toast(
            TimeLeftText(left, TimeForm::InSeconds) + Words("UICon_Confirm_InfinityTower.DelayForWarp.143.78"), true);
        co_await Seconds(1);
    }
    // Worked out again after the wait, so that the entries and the floor are those of this moment.
    // An unknown result sends nothing, and the window waits for a click.
    if (const std::optional<int> way = WayOn(iResult)) Answer(*way);
}
