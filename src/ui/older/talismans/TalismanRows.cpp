/*
 * Fills the rows of the window for talismans and mounts from the tables and the player's records.
 * Show writes one talisman or mount into a row and keeps its id, and a press passes that id, or
 * the row itself, to the page found among the parent objects, which decides what happens. Rows for
 * joining also hold the current choice, which Show resets. A set shows its stats and how many of
 * its mounts the player has had, and a press on it folds its list of mounts in or out.
 */
#include "ui/older/talismans/TalismanRows.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/AppliedStates.h"
#include "game/records/GrowthRecords.h"
#include "game/rules/ItemRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/MountStats.h"
#include "tables/PictureOfRow.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/OlderCollections.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/CoolDown.h"
#include "ui/framework/RowPool.h"
#include "ui/growth/tablets/TabletParts.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/talismans/BuJeogUIContainer.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_BuJeog, Component,
          FIELDS(Button_Type1_BuJeog, Image_BotBG, Image_InActive, Image_Regist, Image_BuJeog, Image_WholeCool,
                 Text_Name, Text_Cnt, Text_Effect),
          ACTIONS(ClickListItem))
COMPONENT(ListItem_BuJeogCombine, Component, FIELDS(Image_Regist, Image_BuJeog, Image_InActive, Text_Name, Text_Cnt),
          ACTIONS(ClickListItem))
COMPONENT(ListItem_Horse, Component, FIELDS(Image_Horse, Image_Regist, Image_Grown, Text_Name, Text_Cnt),
          ACTIONS(ClickListItem))
COMPONENT(ListItem_HorseCombine, Component, FIELDS(Image_Horse, Image_Regist, Text_Name, Text_Cnt),
          ACTIONS(ClickListItem))
COMPONENT(ListItem_CollectionHorse, Component, FIELDS(Button_Item, Image_InActive), ACTIONS())
COMPONENT(ListItem_Collection, Component, FIELDS(Text_Name, Text_Stat, CollectionHorseList, ListItem_CollectionHorse),
          ACTIONS(ClickListItem))

namespace {
const auto& Talismans() {
    return GetTextData_BuJeogInfo().m_dicTextData_BuJeogInfo;
}
const auto& Mounts() {
    return GetTextData_HorseInfo().m_dicTextData_HorseInfo;
}
void ShowPicture(const Ref<Image>& picture, const std::string& sprite) {
    picture->SetSprite(Game().PlayUIManager_->GetSprite(sprite, AtlasType::SprietAtlas));
}
void ShowMount(const Ref<Image>& picture, int mount) {
    // The picture depends on the level as well as on the mount. A row has just this one image, so
    // the other parts that the helper can fill are left at their defaults.
    Tablets::ShowPicture({.Tablet = picture}, mount, Tablets::LevelOf(mount));
}
void ShowMountName(const Ref<Text>& label, int mount) {
    // The mount must be in the table, because its row is read without a check.
    label->SetText(Mounts()[mount]->strHorse_Name);
    PaintInGrade(label, Mounts()[mount]->iHorse_Grade);
}
} // namespace

// --- Talismans

void ListItem_BuJeog::Show(int talisman) {
    iBuJeogIdx = talisman;
    const _TextData_BuJeogInfo& row = *Talismans()[talisman];
    const int held = Game().GetInvenItemCount(talisman);
    ShowPicture(Image_BuJeog, PictureOfItem(row.strBuJeog_Icon, talisman));
    Text_Name->SetText(row.strBuJeog_Name);
    PaintInGrade(Text_Name, row.iBuJeog_Grade);
    Text_Cnt->SetText(CountInCorner(held, CornerOf::Piece));
    ShowPart(Image_InActive, held == 0);
    // Null if the talisman isn't among those applied to the player's character. Both the mark and
    // the cool-down depend on it.
    const auto worn = OwnCharacter()->dicApplyBuJeog.Get(talisman);
    ShowPart(Image_Regist, worn != nullptr);
    // The row may have shown another talisman before. Its cover is hidden and its routine stopped,
    // or two routines would fill the same image.
    ShowPart(Image_WholeCool, false);
    Stop(cooling);
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(talisman);
    // The duration is divided by 1000 to get seconds. The text drops the rest and the cover keeps
    // it: 90500 becomes 90 here and 90.5 below.
    if (item)
        Text_Effect->SetText(OlderItems::StatsOf(*item, 0) + BetweenFacts +
                             DurationText(item->iItem_DurationTime / 1000));
    // The time left and the full duration are passed separately, so a row that is shown midway
    // starts with the cover partly run down, such as 30 of 120 seconds.
    if (worn && item)
        Start(cooling, WholeCoolTime(worn->SecondsLeft(), static_cast<float>(item->iItem_DurationTime) / 1000));
}
Routine ListItem_BuJeog::WholeCoolTime(float fRemain, float fCool) {
    ShowPart(Image_WholeCool, true);
    for (; fRemain > 0; fRemain -= Clock::FrameTime()) {
        FillCover(Image_WholeCool, fRemain, fCool);
        co_await NextFixedStep();
    }
    ShowPart(Image_WholeCool, false);
    // The loop ends without drawing the time at or below zero, so the last fill would leave a
    // small rest. This clears it.
    FillCover(Image_WholeCool, 0, fCool);
}
void ListItem_BuJeog::ClickListItem() {
    // The row must lie somewhere below the container, since the result of the search is used at
    // once.
    Object().GetComponentInParent<BuJeogUIContainer>()->Use(iBuJeogIdx);
}

void ListItem_BuJeogCombine::Show(int talisman) {
    BIdx = talisman;
    const _TextData_BuJeogInfo& row = *Talismans()[talisman];
    ShowPicture(Image_BuJeog, PictureOfItem(row.strBuJeog_Icon, talisman));
    Text_Name->SetText(row.strBuJeog_Name);
    PaintInGrade(Text_Name, row.iBuJeog_Grade);
    // This is the same count and limit that the page checks on a press, so the covered rows are
    // the ones that answer with a toast.
    ShowPart(Image_InActive, Game().CountToSpend(BIdx) < _TextData_BuJeogInfo::Joined);
    // Comes after BIdx is set, because Choose also writes the count text and looks up how many the
    // player can spend.
    Choose(0);
}
void ListItem_BuJeogCombine::Choose(int count) {
    // The count isn't checked here. The page passes multiples of Joined, at most as many as can be
    // spent.
    CombineCnt = count;
    ShowPart(Image_Regist, count > 0);
    Text_Cnt->SetText(OutOfText(count, Game().CountToSpend(BIdx), OutOf::Tight));
}
void ListItem_BuJeogCombine::ClickListItem() {
    Object().GetComponentInParent<BuJeogCombineCon>()->Choose(*this);
}

// --- Mounts

void ListItem_Horse::Show(int mount) {
    HIdx = mount;
    ShowMount(Image_Horse, mount);
    ShowMountName(Text_Name, mount);
    const auto tablet = Game().dicMapae_HoldData.Get(mount);
    // A mount without a record has no count to show, so the text is emptied in case the row showed
    // another mount before.
    Text_Cnt->SetText(tablet ? CountInCorner(tablet->iMapae_Cnt, CornerOf::Piece) : "");
    ShowPart(Image_Regist, BuJeogUIContainer::RiddenMount() == mount);
    ShowPart(Image_Grown, HorseCombineCon::IsGrown(mount));
}
void ListItem_Horse::ClickListItem() {
    Object().GetComponentInParent<BuJeogUIContainer>()->Ride(HIdx);
}

void ListItem_HorseCombine::Show(int mount) {
    HIdx = mount;
    ShowMount(Image_Horse, mount);
    ShowMountName(Text_Name, mount);
    // The player must have a record of the mount. The count is iMapae_RegistCnt, while
    // ListItem_Horse shows iMapae_Cnt.
    Text_Cnt->SetText(CountInCorner(Game().dicMapae_HoldData[mount]->iMapae_RegistCnt, CornerOf::Piece));
    Choose(false);
}
void ListItem_HorseCombine::Choose(bool on) {
    // Changes just this row. How many mounts may be chosen together isn't checked here.
    isChosen = on;
    ShowPart(Image_Regist, on);
}
void ListItem_HorseCombine::ClickListItem() {
    Object().GetComponentInParent<HorseCombineCon>()->Choose(*this);
}

// --- Sets of mounts

// What the whole set gives, with one line for each stat.
static std::string StatsOf(const _TextData_CollectionInfo& set) {
    List<std::string> lines;
    // Entries with stat 0 get no line. Stats from FirstRate on are shown in percent and those
    // below it as plain numbers, so this depends on the order of the stats' numbers.
    for (const auto& [stat, value] : set.dicCollection_Stats)
        if (stat != 0)
            lines.Add(TextData_CollectionInfo::GetStatName(stat) +
                      StatInColumn(value, stat >= MountStats::FirstRate ? "%" : ""));
    return Join(lines, "\n");
}
void ListItem_Collection::SetCollectionListItem(int cidx) {
    const _TextData_CollectionInfo& set = *GetTextData_CollectionInfo().m_dicTextData_CollectionInfo[cidx];
    List<int> mounts;
    // Mounts that the table lacks have no name or picture to show. They are left out of the goal
    // too, so a set of five with one unknown mount is complete at four.
    for (int mount : set.listCollection_Require)
        if (Mounts().Contains(mount)) mounts.Add(mount);
    // ShowMembers fills the rows of the mounts and counts them in the same pass, so the total must
    // be taken from the same filtered list.
    const int collectionHorseCnt = mounts.Count(), gainHorseCnt = ShowMembers(mounts);
    // A set starts folded, also when its row showed another set that was open.
    ShowPart(CollectionHorseList, false);
    Text_Stat->SetText(StatsOf(set));
    TextColours::PaintReached(Text_Stat, gainHorseCnt == collectionHorseCnt, TextColours::EffectsOf::Mounts);
    Text_Name->SetText(set.strCollection_Name + " (" + GoalCountText(gainHorseCnt, collectionHorseCnt, OutOf::Tight) +
                       ")");
}
int ListItem_Collection::ShowMembers(const List<int>& mounts) {
    int gainHorseCnt = 0;
    ShowRows(ListItem_CollectionHorse, mounts.Count(), [&](int i, ::ListItem_CollectionHorse& member) {
        const int HorseIdx = mounts[i];
        // Asks the record of the collection and not that of the mounts held now, so a mount that
        // was given away still counts.
        const bool wasHeld = Game().dicMapae_CollectionData.Get(HorseIdx) > 0;
        // Adds 1 for true and 0 for false.
        gainHorseCnt += wasHeld;
        ShowPart(member.Image_InActive, !wasHeld);
        ShowMount(member.Button_Item, HorseIdx);
    });
    return gainHorseCnt;
}
void ListItem_Collection::ClickListItem() {
    ShowPart(CollectionHorseList, !IsShown(CollectionHorseList));
}
