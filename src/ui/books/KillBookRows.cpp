/*
 * Fills the monster book's rows and panels from its table, in which each monster's row holds its
 * levels, and each level its stats and values as lists separated by "/". A click on a row selects
 * it and opens the information part of the book's window. NpcInfoSetting fills that part and keeps
 * the monster's index and its row's index, which the buttons for warping and for details pass on
 * later. A last panel lists what each level from the second on gives. A row that the table doesn't
 * know leaves the display as it was.
 */
#include "ui/books/KillBookRows.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_NPCBookInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/books/Control_BookDetail.h"
#include "ui/books/Control_BookWarp.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UIManager.h"

COMPONENT(ListItem_NPCBook, ListItem, FIELDS(), ACTIONS(ClickNpc))
COMPONENT(Listitem_NpcBookInfo, ListItem,
          FIELDS(Image_NPC, Image_Gauge, Text_NPC, Text_NpcGrade, Text_CurLevel, Text_NextLevel, Text_RemainProgress,
                 Text_Warp, NextCon, Text_Stats, Text_CurStat, Text_NextStat, Button_Warp, control_BookWarp,
                 control_BookDetail),
          ACTIONS(ClickWarp, ClickExhibit))
COMPONENT(Control_BookAblilty, Component, FIELDS(Text_SearchCon), ACTIONS(Close))

static const _TextData_NPCBookInfo* FindRow(int row) {
    return TextDataHolder::GetTextData_NPCBookInfo().m_dicTextData_NPCBookInfo.Get(row);
}
// Grades 1 to 4 end the key, so grade 3 asks for "UI.NPCBOOK.Grade.3". Other grades give an empty
// text without looking up a key.
static std::string GradeText(const char* key, int grade) {
    return grade >= 1 && grade <= 4 ? GameMain::GetTranslationFile(key + std::to_string(grade)) : "";
}

// --- A row

std::string ListItem_NPCBook::GradeTextSetting(int grade) {
    return GradeText("UI.NPCBOOK.Grade.", grade);
}
Color ListItem_NPCBook::GradeImageSetting(int grade) {
    // Grade 1 takes the first colour and grade 3 the last; any other grade gets a fully
    // transparent one.
    static constexpr const char* Colors[]{"#FFFFFF", "#FF5C33", "#4D4DFF"};
    return grade >= 1 && grade <= 3 ? UIManager::GetColorByHexadecimal(Colors[grade - 1]) : Color(0, 0, 0, 0);
}
void ListItem_NPCBook::ClickNpc() {
    const _TextData_NPCBookInfo* row = FindRow(iFindBookIndex);
    if (!row) return;
    // The row is marked as selected even if the information part then stays closed because the
    // monster isn't in the NPC table.
    UIManager::instance->Select_ListItemT(&Object(), true);
    const auto book = UIManager::instance->Find<UICon_Book_NPC>(enum_UICon::UICon_Book_NPC);
    if (book && TextDataHolder::GetTextData_NPCInfo().Find(row->iNpcBook_NpcIndex)) book->InfoConActive(true);
}

// --- Its details

void Listitem_NpcBookInfo::NpcInfoSetting(const std::shared_ptr<Sprite>& picture, const std::string& name, int grade,
                                          int level, const std::string& abilities, const std::string& values, int npc,
                                          int row, int area) {
    // An open detail panel was filled for the monster shown before, so it closes before the
    // indices change.
    if (IsShown(control_BookDetail)) control_BookDetail->Close();
    Image_NPC->SetSprite(picture);
    Text_NPC->SetText(name);
    iNpcIndex = npc;
    // Must be set before ExplanationsSetting, which finds the table row by this index.
    iNpcBookIndex = row;
    Text_NpcGrade->SetText(GradeTextSetting(grade));
    UIManager::SetTextColor(enum_TextColor::White, Text_NpcGrade);
    ExplanationsSetting(abilities, values, level);
    Button_State(area);
}
std::string Listitem_NpcBookInfo::GradeTextSetting(int grade) {
    return GradeText("UI.NPCBOOK.GradeNpc.", grade);
}

// The book has no level 1 of its own: a monster without a level shows what the second one will give.
void Listitem_NpcBookInfo::ExplanationsSetting(const std::string& abilities, const std::string& values, int level) {
    const _TextData_NPCBookInfo* row = FindRow(iNpcBookIndex);
    if (!row) return;
    const bool isNew = level == 0;
    // Level 0 is shown as 1, so the next level is looked up as 2; for level 3 it is 4. At the
    // highest level there is no next one, and next is null.
    const int shown = std::max(level, 1);
    const NpcBookInfo* next = row->dic_NpcBookInfo.Find(shown + 1);
    // A new monster takes its stat names from level 2 instead of the abilities passed in. In both
    // cases names and values belong together by their position in the lists.
    const List<std::string> stats = Split(isNew && next ? next->iAbllity : abilities, "/");
    const List<std::string> now = Split(values, "/"), later = next ? Split(next->iStat, "/") : List<std::string>();
    Text_CurLevel->SetText(fmt::format("Lv.{}", shown));
    Text_NextLevel->SetText(fmt::format("Lv.{}", shown + 1));
    bool hasAny = false;
    for (int i = 0; i < Text_Stats.Count(); ++i) {
        // A missing entry, "0" or one that isn't a number becomes 0, which leaves all three texts
        // of this line empty.
        const int stat = stats.Has(i) ? ParseNumberOr(stats[i], 0) : 0;
        hasAny = hasAny || stat != 0;
        Text_Stats[i]->SetText(stat == 0 ? "" : TextData_ItemInfo::GetStatData(stat));
        // A new monster starts from "0"; otherwise a value missing from the shorter list leaves
        // the text empty.
        Text_CurStat[i]->SetText(stat == 0 ? "" : isNew ? "0" : now.Has(i) ? now[i] : "");
        Text_NextStat[i]->SetText(stat != 0 && later.Has(i) ? later[i] : "");
    }
    // Without a next level this part is hidden. A new monster also needs at least one stat in it,
    // while one with a level shows it regardless.
    ShowPart(NextCon, next && (hasAny || !isNew));
}
void Listitem_NpcBookInfo::Button_State(int area) {
    constexpr int Unreachable = 99;
    Button_Warp->SetInteractable(area != Unreachable);
    Text_Warp->SetText(
        GameMain::GetTranslationFile(area == Unreachable ? "UI.SIEGE.WARPUSE.MSG.1" : "UI.MonsterBook.Explain.Warp"));
}
void Listitem_NpcBookInfo::ProgressSetting(int current, int next) {
    // With 30 of 100 kills this gives 70 still to go; once the goal is reached, a dash stands in
    // for the number.
    WriteText(Text_RemainProgress, GameMain::GetTranslationFile("UI.MonsterBook.Explain.NeedKillCount_For_NextLevel") +
                                       " : " + (next > current ? FormatNumber(next - current, "#,##0") : " -"));
    // 30 of 100 kills fill 0.3 of the gauge. Testing for 0 first keeps 0 of 0 from being divided,
    // and from counting as full.
    Image_Gauge->SetFillAmount(current == 0     ? 0
                               : current < next ? static_cast<float>(current) / static_cast<float>(next)
                                                : 1);
}
void Listitem_NpcBookInfo::ClickWarp() {
    // Warping goes by the row in the book, whereas the details below go by the monster's own
    // index.
    control_BookWarp->WarpSetting(iNpcBookIndex);
}
void Listitem_NpcBookInfo::ClickExhibit() {
    control_BookDetail->DetailSetting(iNpcIndex);
}

// --- All levels

void Control_BookAblilty::AbliltyOpen(int index) {
    const _TextData_NPCBookInfo* row = FindRow(index);
    if (!row) return;
    for (int i = 0; i < Text_SearchCon.Count(); ++i) {
        // The first text belongs to level 2, so text i shows level i + 2.
        const NpcBookInfo* level = row->dic_NpcBookInfo.Find(i + 2);
        if (!level || level->iAbllity.empty()) continue;
        const List<std::string> stats = Split(level->iAbllity, "/"), values = Split(level->iStat, "/");
        std::string lines;
        // The shorter list sets the end, and pairs with a "0" in either place are left out:
        // "3/0/5" with "10/0/20" gives two lines.
        for (int j = 0; j < std::min(stats.Count(), values.Count()); ++j)
            if (stats[j] != "0" && values[j] != "0")
                lines += TextData_ItemInfo::GetStatData(ParseNumberOr(stats[j], 0), ParseNumberOr(values[j], 0)) + "\n";
        Text_SearchCon[i]->SetText(lines);
    }
}
void Control_BookAblilty::Close() {
    Object().SetActive(false);
}
