/*
 * Reads the table rows, the game's clock and the player's data to judge whether a dungeon is open,
 * what it costs and which item gives more time, and writes such results on labels, in red where
 * something is lacking. Nothing is stored here, so an answer holds just for the moment of the
 * call. OpensToday tests the weekday, IsOpenNow adds the hours, and WhyClosed builds on both.
 * NeverOpens relies on SellsTime. CanEnterDungeon takes no row, so it says nothing about a
 * particular dungeon.
 */
#include "ui/dungeons/DungeonEntry.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/EntryTerms.h"
#include "protocol/Limits.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/OpeningHours.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/dungeons/TextData_DailyDungeon.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"

using Row = _TextData_SpecialDungeonInfo;

const Dictionary<int, Row*>* FloorsOf(int type, int dungeon) {
    const auto* dungeons = TextDataHolder::GetTextData_SpecialDungeonInfo().GetDungeonInfo(type);
    return dungeons ? dungeons->Find(dungeon) : nullptr;
}
const Row* FloorOf(int type, int dungeon, int floor) {
    const auto* floors = FloorsOf(type, dungeon);
    return floors ? floors->Get(floor) : nullptr;
}
const Row* FloorWith(int type, int dungeon, int difficulty) {
    return TextDataHolder::GetTextData_SpecialDungeonInfo().GetDungeonInfoByDifficulty(type, dungeon, difficulty);
}

// --- Opening hours

bool OpensToday(const List<int>& days) {
    // The rows count one higher than WeekdayAt, which has 0 for Sunday: a Tuesday is 2 + 1 = 3. An
    // empty list contains no day, so it means closed all week.
    constexpr int Sunday = 1; // in the rows
    return days.Contains(static_cast<int>(Limits::WeekdayAt(Game().GetTImestampNowRealTime())) + Sunday);
}
bool IsOpenNow(const Row& row) {
    return OpensToday(row.listDungeon_dow) && row.OpenHours().Include(Game().GetTImestampNowRealTime());
}

bool NeverOpens(const Row& row) {
    return row.listDungeon_dow.Empty() && !SellsTime(row);
}

std::string WhyClosed(const Row& row) {
    // The day comes first, because the hours would mislead on a day when the dungeon stays closed.
    // After this line, IsOpenNow fails because of the hour.
    if (!OpensToday(row.listDungeon_dow)) return Words("UI.DUNGEON.DOW_LOCK_MESAGE");
    return IsOpenNow(row) ? "" : Words("UI.DUNGEON.OPENTIME") + OpeningHours::GetStr_LocalDungeonTime(row.OpenHours());
}

int CostNow(const Row& row) {
    return EntryPrice(row.iDungeon_Cost);
}
int CostNow(const _TextData_BossRaidInfo& raid) {
    return EntryPrice(raid.iEntrance_Cost);
}
int CostNow(const _TextData_DailyDungeon& floor) {
    return EntryPrice(floor.iDungeon_GoodsJoin);
}

std::string NameWithStage(const std::string& dungeon, const std::string& stage) {
    return dungeon + " " + stage;
}
std::string DifficultyText(int difficulty) {
    return Words(fmt::format("UI.DUNGEON.DIFFICULTY.{}", difficulty));
}

// --- Items that give more time

static const _TextData_ItemInfo_New* FindItem(int item) {
    return TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Get(item);
}

bool SellsTime(const Row& row) {
    // An item number without a row in the item table counts like 0, so no button offers an unknown
    // item.
    return row.iDungeon_Charging_Item != 0 && FindItem(row.iDungeon_Charging_Item);
}

void DungeonCharge::Ask() const {
    UIManager& windows = *UIManager::instance;
    const auto stack = Game().inventoryItems_New.Get(Game().GetItemUnique(iChargeItemID));
    const int64_t count = stack ? stack->qtx : 0;
    const _TextData_ItemInfo_New* item = FindItem(iChargeItemID);
    // With 3 of a consumable the player is asked how many to use; a single one, or 3 of another
    // kind, get the plain question below.
    if (count > 1 && item && item->iItem_BaseType == ToInt(ItemBaseType::Consumable))
        return windows.Confirm_ItemUse_Qtx(stack);
    if (count == 0)
        return GameScreen::Refuse(
            GameMain::GetTranslationFile("UI.DUNGEON.RECHARGEITEM.SHORTAGE.WARNING", "<ITEM>",
                                         TextDataHolder::GetTextData_ItemInfo().NameInText(iChargeItemID)));
    // The count is above 0 here, so stack isn't null. The lambda holds its own reference, as the
    // player answers after this method has returned.
    windows.ConfirmWin_Type1(
        enum_BtnType::TwoBtn,
        OnYes([stack] { Game().networkMain->SendItemUse_New(stack->index, stack->unique, stack->boundType); }),
        GameMain::GetTranslationFile("UI.ConFirm.ItemUse", "<ITEM>", item ? item->NameInText() : "") + "\n" +
            Words(GivesEntry ? "UI.DUNGEON.LAST_CHARGE.ENTRY" : "UI.DUNGEON.LAST_CHARGE"));
}

// --- Remaining time

void PaintByHours(const Ref<Text>& label, const Row& row) {
    TextColours::PaintNeed(label, IsOpenNow(row));
}
void ShowOrDash(const Ref<Text>& label, const std::string& text, bool isLeft) {
    if (!label) return;
    TextColours::PaintNeed(label, isLeft);
    label->SetText(isLeft ? text : NoneText);
}
void ShowTimeLeft(const Ref<Text>& label, const Dictionary<int, uint32_t>& secondsLeft, int dungeon, bool saysLeft) {
    const uint32_t left = secondsLeft.Get(dungeon);
    ShowOrDash(label, TimeLeftText(left, saysLeft ? TimeForm::HoursAtMostLeft : TimeForm::HoursAtMost), left != 0);
}
// canEnter is separate from the text because the two can differ: with 0 of the day's entries left
// but 2 bought ones, a card shows the 0 without red or cover.
void ShowEntriesLeft(const Ref<Text>& label, const std::string& text, bool canEnter, const Ref<SceneObject>& cover) {
    label->SetText(text);
    TextColours::PaintNeed(label, canEnter);
    ShowPart(cover, !canEnter);
}

// --- Entering

bool CanEnterDungeon() {
    const auto refuse = [](const char* why) {
        ToastWords(why);
        return false;
    };
    // The first check that fails picks the message. MayWarp's result is passed on without a
    // message from here.
    if (Game().networkMain->bDungeonReady) return refuse("UI.DUNGEON.ERROR.MSG.2");
    if (!UIManager::instance->DungeonCheck()) return refuse("UI.DUNGEON.ERROR.MSG.3");
    return Game().MayWarp();
}
