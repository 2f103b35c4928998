/*
 * Shows monsters with the kills counted for them, and the stats that their levels give. NpcBookCon
 * holds the list of book indexes and the chosen one; a click on a row goes up to its Choose, which
 * refreshes both the rows and the detail page. Levels and kills come from MonsterKills, whose
 * NewLevels also decides about the badges. Two kinds of index are in use: the book index names an
 * entry of this table, while the npc index names the monster for kills, badges, pictures and the
 * way to it.
 */
#include "ui/books/NpcBookCon.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/News.h"
#include "game/records/MonsterKills.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "protocol/enums/Collections.h"
#include "protocol/enums/Interface.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "tables/books/TextData_NPCBookInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/books/Control_BookDetail.h"
#include "ui/books/Control_BookWarp.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/GoalBar.h"
#include "ui/framework/looks/TablePictures.h"

COMPONENT(ListItem_NPCBook, ListItem,
          FIELDS(_obj_Badge, Image_Selected, Img_Npc, Image_Kind, Text_NpcName, Text_Kind, Text_Level, Text_Kills),
          ACTIONS(ClickNpc))
COMPONENT(Control_BookAblilty, Component, FIELDS(Text_SearchLevel, Text_SearchCon, Obj_Reached), ACTIONS(Close))
COMPONENT(Listitem_NpcBookInfo, ListItem,
          FIELDS(Image_NPC, Image_Gauge, Text_NPC, Text_NpcGrade, Text_CurLevel, Text_NextLevel, Text_RemainProgress,
                 Text_Warp, NextCon, Text_Stats, Text_CurStat, Text_NextStat, Button_Warp, control_BookWarp,
                 control_BookAblilty, control_BookDetail),
          ACTIONS(ClickWarp, ClickAblilty, ClickExhibit))
COMPONENT(NpcBookCon, UICon, FIELDS(InfinitScroll, InfoCon), ACTIONS(EscapeClose))

static constexpr int FirstStep = MonsterKills::FirstStep;
// Levels below the first step lead straight to it: with FirstStep at 2, levels 0 and 1 both give
// 2, and level 2 gives 3.
static int StepAfter(int level) {
    return std::max(level + 1, FirstStep);
}

static const _TextData_NPCBookInfo* EntryOf(int book) {
    return TextDataHolder::GetTextData_NPCBookInfo().m_dicTextData_NPCBookInfo.Get(book);
}
static int GradeOf(const _TextData_NPCBookInfo& entry) {
    return entry.iNpcBook_Type + 1; // the text keys count the types from 1
}
static std::string GradeWords(const char* kind, int grade) {
    constexpr int Best = 4; // the highest grade that has a text
    // A grade outside the range gives an empty text, so no key is looked up that has no words.
    return grade >= 1 && grade <= Best ? Words(fmt::format("UI.NPCBOOK.{}.{}", kind, grade)) : "";
}
// "보스 · 호랑이 골짜기" for a monster that has its name and picture in common with another one.
static std::string WithPlace(const std::string& kind, const _TextData_NPCBookInfo& entry) {
    if (entry.Map == 0) return kind;
    return kind + BetweenFacts + NameOfMap(entry.Map);
}
// An npc without a row leaves the picture and the name as they are. Line breaks in the name become
// spaces.
static void ShowFace(const Ref<Image>& face, const Ref<Text>& name, int npc) {
    const auto* row = TextDataHolder::GetTextData_NPCInfo().Find(npc);
    if (!row) return;
    ShowNpcPicture(face, npc, AtlasType::BundleDogam);
    name->SetText(ReplaceAll(row->GetNPCName(), "\n", " "));
}

// --- A monster

std::string ListItem_NPCBook::GradeTextSetting(int grade) {
    return GradeWords("Grade", grade);
}
Color ListItem_NPCBook::GradeImageSetting(int grade) {
    switch (grade) {
    case Common: return Color::White;
    case Boss: return {1, 0.36f, 0.2f, 1};
    case Elite: return {0.3f, 0.3f, 1, 1};
    // Grades without a colour, such as Unknown, make the picture invisible.
    default: return Color::Clear;
    }
}

void ListItem_NPCBook::Set(const _TextData_NPCBookInfo& entry, bool isChosen) {
    iFindBookIndex = entry.iNpcBook_Index;
    const int npc = entry.iNpcBook_NpcIndex;
    ShowFace(Img_Npc, Text_NpcName, npc);
    Text_Kind->SetText(WithPlace(GradeTextSetting(GradeOf(entry)), entry));
    Image_Kind->SetColor(GradeImageSetting(GradeOf(entry)));
    // A monster is shown with level 1 at least, even if LevelOf gives 0.
    Text_Level->SetText(LevelText(std::max(MonsterKills::LevelOf(entry), 1)));
    Text_Kills->SetText(Amount(MonsterKills::Of(npc)));
    ShowPart(_obj_Badge, MonsterKills::NewLevels.Contains(npc));
    ShowPart(Image_Selected, isChosen);
}
void ListItem_NPCBook::ClickNpc() {
    // The row knows just its book index; the window above it keeps the choice, so that the frame
    // can move from one row to another.
    if (const auto book = Object().GetComponentInParent<NpcBookCon>()) book->Choose(iFindBookIndex);
}

// --- The stats for the levels

struct BookStat {
    std::string Name; // empty if there is no stat
    int Value = 0;
};
// A stat has the same place at all levels of a monster, also where it isn't raised yet.
static List<BookStat> StatsOf(const NpcBookInfo& info) {
    List<BookStat> found;
    // Goes to the end of the shorter list. A stat of 0 adds an empty entry instead of being
    // skipped: for the stats 3, 0, 4 the last one stays at place 2, where it can be compared with
    // place 2 of another level.
    for (int i = 0; i < info.iAbllity.Count() && i < info.iStat.Count(); ++i) {
        const int stat = info.iAbllity[i];
        found.Add(stat == 0 ? BookStat() : BookStat{TextData_ItemInfo::GetItem_Stat(stat, ""), info.iStat[i]});
    }
    return found;
}

void Control_BookAblilty::AbliltyOpen(int book) {
    const _TextData_NPCBookInfo* entry = EntryOf(book);
    if (!entry) return;
    // Place i stands for level FirstStep + i in all three lists, so they need the same length. A
    // level that the table lacks keeps its heading and gets an empty text.
    for (int i = 0; i < Text_SearchCon.Count(); ++i) {
        const NpcBookInfo* info = entry->dic_NpcBookInfo.Find(FirstStep + i);
        std::string lines;
        if (info)
            for (const BookStat& stat : StatsOf(*info))
                if (stat.Value != 0) lines += StatLine(stat.Name, StatInColumn(stat.Value)) + "\n";
        Text_SearchLevel[i]->SetText(LevelText(FirstStep + i));
        // Trim takes off the line break after the last stat.
        Text_SearchCon[i]->SetText(Trim(lines));
        ShowPart(Obj_Reached[i], MonsterKills::LevelOf(*entry) >= FirstStep + i);
    }
    Object().SetActive(true);
}
void Control_BookAblilty::Close() {
    Object().SetActive(false);
}

// --- The chosen monster

// The monster's row in the ordinary monster book, which also knows the way there; null for some bosses.
static const _TextData_MonsterDogamInfo* PageOf(int npc) {
    // The table is keyed by another index, so the search goes through it until the first match.
    for (const auto& [index, monster] : TextDataHolder::GetTextData_MonsterDogamInfo().m_dicTextData_MonsterInfo)
        if (monster->iMonster_npcIndex == npc) return monster;
    return nullptr;
}

void Listitem_NpcBookInfo::NpcInfoSetting(const _TextData_NPCBookInfo& entry) {
    iNpcIndex = entry.iNpcBook_NpcIndex;
    // Compares with the former index, so it must run before the new one is stored. A refresh of
    // the same monster leaves an open panel open, while a change of monster closes it.
    if (iNpcBookIndex != entry.iNpcBook_Index) ClosePanels();
    iNpcBookIndex = entry.iNpcBook_Index;
    ShowFace(Image_NPC, Text_NPC, iNpcIndex);
    Text_NpcGrade->SetText(WithPlace(GradeWords("GradeNpc", GradeOf(entry)), entry));
    const int level = MonsterKills::LevelOf(entry);
    ExplanationsSetting(entry, level);
    const bool hasWarp = entry.iNpcBook_Area != ToInt(AreaType::Spacial); // there is none to special areas
    Button_State(hasWarp && PageOf(iNpcIndex));
    const NpcBookInfo* next = entry.dic_NpcBookInfo.Find(StepAfter(level));
    ProgressSetting(MonsterKills::Of(iNpcIndex), next ? next->iKillCount : 0);
}

// Below the first step there are no stats, and the monster counts as level 1.
void Listitem_NpcBookInfo::ExplanationsSetting(const _TextData_NPCBookInfo& entry, int level) {
    const int nextLevel = StepAfter(level);
    const NpcBookInfo* now = entry.dic_NpcBookInfo.Find(level);
    const NpcBookInfo* next = entry.dic_NpcBookInfo.Find(nextLevel);
    const List<BookStat> gives = now ? StatsOf(*now) : List<BookStat>(),
                         will = next ? StatsOf(*next) : List<BookStat>();
    Text_CurLevel->SetText(LevelText(std::max(level, 1)));
    Text_NextLevel->SetText(LevelText(nextLevel));
    ShowPart(NextCon, next != nullptr);
    for (int i = 0; i < Text_Stats.Count(); ++i) {
        const BookStat present = gives.Has(i) ? gives[i] : BookStat(), following = will.Has(i) ? will[i] : BookStat();
        // Below the first step there are no present stats, so the name comes from the next level
        // and the present value is 0. At the last level the name comes from the present stats, and
        // NextCon is hidden.
        const std::string& name = present.Name.empty() ? following.Name : present.Name;
        Text_Stats[i]->SetText(name);
        Text_CurStat[i]->SetText(name.empty() ? "" : StatNumber(present.Value, StatDigits::Plain));
        Text_NextStat[i]->SetText(name.empty() ? "" : StatNumber(following.Value, StatDigits::Plain));
    }
}
void Listitem_NpcBookInfo::Button_State(bool canWarp) {
    SetUsable(Button_Warp, canWarp);
    Text_Warp->SetText(Words(canWarp ? "UI.MonsterBook.Explain.Warp" : "UI.SIEGE.WARPUSE.MSG.1"));
}
void Listitem_NpcBookInfo::ProgressSetting(int current, int next) {
    // With 30 kills and a step at 100, 70 are missing. Without a next level the caller passes 0,
    // so 0 - 30 is negative and a dash is shown.
    const int missing = next - current;
    Text_RemainProgress->SetText(Words("UI.MonsterBook.Explain.NeedKillCount_For_NextLevel") +
                                 (missing < 1 ? " :  -" : " : " + Amount(missing)));
    ShowGoalBar(Image_Gauge, current, next, current > 0 ? 1 : 0); // a full bar means that there is no further level
}

void Listitem_NpcBookInfo::ClickWarp() {
    // The warp panel is given the index of the ordinary monster book, not the one of this table.
    if (const auto* page = PageOf(iNpcIndex)) control_BookWarp->WarpSetting(page->iMonster_BookIndex);
}
void Listitem_NpcBookInfo::ClickAblilty() {
    control_BookAblilty->AbliltyOpen(iNpcBookIndex);
}
void Listitem_NpcBookInfo::ClickExhibit() {
    control_BookDetail->DetailSetting(iNpcIndex);
}

bool Listitem_NpcBookInfo::ClosePanels() {
    // The result tells EscapeClose whether the back key has already closed something, so that the
    // window stays open.
    if (!IsShown(control_BookAblilty) && !IsShown(control_BookDetail)) return false;
    control_BookAblilty->Close();
    control_BookDetail->Close();
    return true;
}

// --- The window

void NpcBookCon::Open() {
    UICon::Open();
    InfoCon->ClosePanels();
    ClosesByBackKey(); // the back key must close this part first, since it covers the book
    entries.Clear();
    for (const auto& [area, rows] : TextDataHolder::GetTextData_NPCBookInfo().m_TapInfo) entries.AddRange(rows);
    // The former choice is kept as long as the table has it.
    if (!EntryOf(chosen)) chosen = entries.Empty() ? 0 : entries.First();
    for (int book : entries) // if a monster has reached a new level, it is shown first
        if (MonsterKills::NewLevels.Contains(EntryOf(book)->iNpcBook_NpcIndex)) {
            // The first match in the order of the list wins. Choose then takes it off NewLevels,
            // so the next opening can show another one.
            chosen = book;
            break;
        }
    // The count is set before Choose, which refreshes the rows from entries.
    InfinitScroll->ScrollListSet(entries.Count());
    Choose(chosen);
}
void NpcBookCon::EscapeClose() {
    if (!InfoCon->ClosePanels()) Close();
}
void NpcBookCon::Choose(int book) {
    const _TextData_NPCBookInfo* entry = EntryOf(book);
    if (!entry) return;
    chosen = book;
    // Removed before ShowAgain, so that the row is drawn without its badge. The news is told only
    // if there was something to remove.
    if (MonsterKills::NewLevels.Remove(entry->iNpcBook_NpcIndex))
        News::Tell(Refresh::Badges, enum_UICon::UICon_Book_NPC);
    ShowAgain();
}
void NpcBookCon::ShowAgain() {
    InfinitScroll->RefreshListItem(true);
    if (const _TextData_NPCBookInfo* entry = EntryOf(chosen)) InfoCon->NpcInfoSetting(*entry);
}
void NpcBookCon::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_NPCBook>();
    const bool isThere = row && entries.Has(listArr);
    // A row past the end of entries, or of another type, is hidden instead of filled.
    ShowPart(listItem, isThere);
    if (isThere) row->Set(*EntryOf(entries[listArr]), entries[listArr] == chosen);
}
