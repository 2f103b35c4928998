/*
 * Loads three monster books and answers questions about their pages and grades. The first is about
 * monsters whose items are collected, the second about counted kills with a stat for each level,
 * the third about a season with its groups and grades. Each reader starts from an empty table,
 * makes one object for a row and enters it into several dictionaries, which share it. The lookups
 * further down rely on the order and the keys that the readers set up.
 */
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/texts/Words.h"
#include "protocol/EnumNames.h"
#include "protocol/enums/Collections.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TableReader.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "tables/books/TextData_NPCBookInfo.h"
#include "tables/books/TextData_SeasonMonsterDogam.h"

// --- Collected monsters

TextData_MonsterDogamInfo& TextDataHolder::GetTextData_MonsterDogamInfo() {
    return Held<TextData_MonsterDogamInfo>();
}
static const TableResource monsterDogamInfo("Harvolen_MonsterDogamList", TextDataHolder::GetTextData_MonsterDogamInfo,
                                            &TextData_MonsterDogamInfo::ReadTextData);

bool TextData_MonsterDogamInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Column { Place = 4, Dungeon = 18 };
        // The number is parsed here so that a bad one can be logged. Such a row is left out, as is
        // one with a negative number, and the reading goes on with the next row.
        std::optional<int> index = ParseNumber<int>(row[0].Text());
        if (!index) { // this message names another table, but is kept, since people search the log for it
            Log::Error("TextData_NPCInfo Read textData Error  -  인덱스 문자 형식 오류 {}번 째 줄{}", row.Place() + 1,
                       row[0].Text());
            return;
        }
        if (*index < 0) return;
        auto* monster = NewRow<_TextData_MonsterDogamInfo>();
        row.Read(0, monster->iMonster_BookIndex, monster->iMainTab, monster->iSubTab);
        // A cell can't easily hold a line break, so the text marks one with a bar: "a|b" becomes
        // two lines.
        monster->strMonster_Explain =
            ReplaceAll(Words(fmt::format("TextData.MonsterDogamList.IntroductionText.{}", *index)), "|", "\n");
        row.Read(Place, monster->strMonster_HomeGround, monster->iMonster_npcIndex, monster->iCollection_ItemIndex,
                 monster->iCollection_NeedCount, monster->iReward_ItemType, monster->iReward_ItemIndex,
                 monster->iReward_Count, monster->iCollect_Date, monster->iReset_Date, monster->iComplete_RewardType,
                 monster->iComplete_Reward, monster->iComplete_RewardCount, monster->iWarp);
        // The thirteen fields above take columns 4 to 16. Column 17 is passed over, hence the
        // second start at 18.
        row.Read(Dungeon, monster->iDungeonIdx, monster->iDropListIndex);
        monster->strMonster_Name = Localization::NameOfRow(fmt::format("MonsterDogamList.MonsterName.{}", *index),
                                                           fmt::format("NPCInfo.Name.{}", monster->iMonster_npcIndex));
        m_dicTextData_MonsterInfo.Add(*index, monster);
        List<int>& groups = m_dicTextData_MonsterDogamTabInfo.Ensure(monster->iMainTab);
        // Several monsters share a page, so its number is added only once. The pages of a tab
        // stand in the order in which the rows first name them.
        if (!groups.Contains(monster->iSubTab)) groups.Add(monster->iSubTab);
        if (!list_monsterItemInfo.Contains(monster->iCollection_ItemIndex))
            list_monsterItemInfo.Add(monster->iCollection_ItemIndex);
    });
}
// Looks the progress up at each call instead of keeping a copy, so that IsComplete follows changes
// in GameMain.
MonsterProgress _TextData_MonsterDogamInfo::Progress() const {
    return Game().monsterProgress.Get(iMonster_BookIndex);
}
// Goes through the whole table at each call. The page's number is enough without the main tab,
// because no two tabs share one.
List<_TextData_MonsterDogamInfo*> TextData_MonsterDogamInfo::GetEachMonstersFromSubTab(int tab) const {
    List<_TextData_MonsterDogamInfo*> monsters;
    for (const auto& [index, monster] : m_dicTextData_MonsterInfo)
        if (monster->iSubTab == tab) monsters.Add(monster);
    return monsters;
}
const _TextData_MonsterDogamInfo* TextData_MonsterDogamInfo::OfPageThatGives(int item) const {
    // The type is compared too, since the same number can mean something else when the reward
    // isn't an item.
    for (const auto& [index, monster] : m_dicTextData_MonsterInfo)
        if (monster->iComplete_RewardType == TableReward::Item && monster->iComplete_Reward == item) return monster;
    return nullptr;
}
std::string TextData_MonsterDogamInfo::NameOfPage(int mainTab, int group) {
    // The key contains the name of the AreaType value, not its number, so renaming a value in the
    // enum changes which text is found.
    return Words(fmt::format("UI.MonsterDogamList.MainTab.SubTab.{}.{}", EnumName(AreaType{mainTab}), group));
}

// --- Counted kills

TextData_NPCBookInfo& TextDataHolder::GetTextData_NPCBookInfo() {
    return Held<TextData_NPCBookInfo>();
}
static const TableResource npcBookInfo("Harvolen_Monster_Book", TextDataHolder::GetTextData_NPCBookInfo,
                                       &TextData_NPCBookInfo::ReadTextData);

bool TextData_NPCBookInfo::ReadTextData(std::string_view text) {
    *this = {};
    constexpr int NotListed = 1001; // a monster whose kills are counted, but which isn't in the book
    int rows = 0;
    bool isWhole = ReadTable(text, RowIds::EndAtNegative, [&](const TableRow& row) {
        enum Column { Kills2 = 4, Warp = 16, Map = 19 };
        // Counted before the next test, so the row that isn't listed also counts towards MostRows.
        ++rows;
        if (row.Id() == NotListed) return;
        auto* monster = NewRow<_TextData_NPCBookInfo>();
        row.Read(0, monster->iNpcBook_Index, monster->iNpcBook_Area, monster->iNpcBook_Type,
                 monster->iNpcBook_NpcIndex);
        // The levels are the keys 0, 2, 3, 4 and 5; there is no key 1.
        monster->dic_NpcBookInfo.Add(0, {}); // before the first kills
        int column = Kills2;
        for (const int level : {2, 3, 4, 5}) {
            NpcBookInfo info;
            // Read returns the column after the last one it took. With three cells for each level,
            // the levels start at columns 4, 7, 10 and 13, and the loop ends at 16, which is Warp.
            // Another level or field would move all that follows.
            column = row.Read(column, info.iKillCount, info.iAbllity, info.iStat);
            monster->dic_NpcBookInfo.Add(level, std::move(info));
        }
        row.Read(Warp, monster->iNpcBok_WarpInfo, monster->iNpcBook_GroupNumber, monster->iNpcBook_BitNumber);
        // Rows of 19 cells or fewer have no map, and Map keeps its initial value.
        if (row.Count() > Map) monster->Map = ParseNumberOr(row[Map].Text(), 0);
        m_dicTextData_NPCBookInfo.Add(row.Id(), monster);
        m_TapInfo[monster->iNpcBook_Area].Add(row.Id());
        // Leads from the monster's NPC number back to its row in the book.
        m_dicTextData_NPCBookInfo_Mapping.Add(monster->iNpcBook_NpcIndex, row.Id());
    });
    // Too many rows are only logged: the table stays filled and the result is still true. A
    // reading that failed isn't checked.
    if (isWhole && rows > MostRows) Log::Error("몬스터 도감 갯수가 패킷 사이즈보다 커졌습니다.");
    return isWhole;
}

// --- The season

TextData_SeasonMonsterDogam& TextDataHolder::GetTextData_SeasonMonsterDogam() {
    return Held<TextData_SeasonMonsterDogam>();
}
static const TableResource seasonMonsterDogam("Harvolen_SeasonMonsterDogam",
                                              TextDataHolder::GetTextData_SeasonMonsterDogam,
                                              &TextData_SeasonMonsterDogam::ReadTextData);

// Puts season and group into one number: the season into its upper 32 bits.
static int64_t GroupKey(int season, int group) {
    // Season 2 and group 5 give 2 * 4294967296 + 5 = 8589934597. The season is widened before the
    // shift, because an int can't be shifted by 32 bits. The group must not be negative, or it
    // would change the season's half.
    return (int64_t{season} << 32) + group;
}

bool TextData_SeasonMonsterDogam::ReadTextData(std::string_view text) {
    *this = {};
    // The first three rows describe the season: its number, its start and its end, each in the first cell. A row with
    // fewer cells than these headings have isn't one of them.
    constexpr int Headings = 3, CellsOfHeading = 3;
    // Lives outside the lambda because it collects values over several rows; its count also tells
    // whether headings are still expected.
    List<uint32_t> headings;
    return ReadTable(text, RowIds::Any, [&](const TableRow& row) {
        enum Column { Grade = 6 };
        if (headings.Count() < Headings && row.Count() >= CellsOfHeading) {
            headings.Add(row[0].To<uint32_t>());
            // The season is entered only once all three values are there. With fewer headings
            // m_List_seasonInfo stays empty.
            if (headings.Count() == Headings)
                m_List_seasonInfo.Add({static_cast<int>(headings[0]), headings[1], headings[2]});
            return;
        }
        auto* grade = NewRow<Row>();
        row.Read(0, grade->iIndex, grade->iSeasonNum, grade->iSubTab, grade->iGroupIndex, grade->iNpcIndex);
        grade->strMonsterName = Localization::NameOfRow(fmt::format("SeasonMonsterDogam.MonsterName.{}", grade->iIndex),
                                                        fmt::format("NPCInfo.Name.{}", grade->iNpcIndex));
        row.Read(Grade, grade->iGrade, grade->iMonsterCount, grade->iRewardType, grade->list_iRewardData,
                 grade->list_iRewardValue, grade->iWarp);
        m_dicTextData_SeasonMonsterDogam.Ensure(grade->iIndex) = grade;
        // The list keeps the order of the rows, and GetSeasonMonsterDogam takes the place in it
        // for the grade. The rows of a group therefore have to run from grade 1 upwards without
        // gaps.
        m_dic_SeasonGroup_Grade.Ensure(GroupKey(grade->iSeasonNum, grade->iGroupIndex)).Add(grade);
    });
}
_TextData_SeasonMonsterDogam* TextData_SeasonMonsterDogam::GetSeasonMonsterDogam(int season, int groupIndex,
                                                                                 int grade) const {
    const List<Row*>* grades = m_dic_SeasonGroup_Grade.Find(GroupKey(season, groupIndex));
    // Grades count from 1 and places from 0, so grade 1 is the first row. The result is null for
    // an unknown group or a grade beyond its rows.
    return grades && grades->Has(grade - 1) ? (*grades)[grade - 1] : nullptr;
}
int TextData_SeasonMonsterDogam::GetMaxGrade(int season, int groupIndex) const {
    const List<Row*>* grades = m_dic_SeasonGroup_Grade.Find(GroupKey(season, groupIndex));
    // One more than the number of rows: a group with 3 rows gives 4, a grade for which
    // GetSeasonMonsterDogam finds no row. An unknown group gives -1.
    return grades ? grades->Count() + 1 : -1;
}
