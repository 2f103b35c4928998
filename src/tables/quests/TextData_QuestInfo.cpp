/*
 * Turns the quest table into quest objects, tab names and chains of linked quests.
 * ReadTextData_New takes the tab rows first, then hands each quest row to ReadQuest, whose helpers
 * read goals, offer, end, rewards and actions by fixed column numbers. Mistakes in the content are
 * mostly just logged, and the quest is kept. Once the rows are read, LinkQuestSet walks the quests
 * and joins neighbours into chains. The dictionaries of quests and of special quests point to the
 * same objects.
 */
#include "tables/quests/TextData_QuestInfo.h"

#include "engine/Log.h"
#include "game/Localization.h"
#include "protocol/ClassMask.h"
#include "protocol/Quests.h"
#include "protocol/enums/QuestActions.h"
#include "tables/TableReader.h"

TextData_QuestInfo& TextDataHolder::GetTextData_QuestInfo() {
    return Held<TextData_QuestInfo>();
}
static const TableResource questInfo("Harvolen_QuestInfo", TextDataHolder::GetTextData_QuestInfo,
                                     &TextData_QuestInfo::ReadTextData_New);

namespace {
using Row = _TextData_QuestInfo_New;

// The columns of a quest. Those between two of these belong to the first one, or aren't read.
struct Column {
    // Repeated groups must fill the gap up to the next name: five goals of four columns run from 9
    // to 28, four rewards of two from 49 to 56, six actions from 67 to 72. A new column in the
    // table shifts all numbers after it.
    enum {
        Index = 0,
        Next = 1,
        Kind = 5,
        Goal1 = 9, // five goals, each with four columns
        DropItem = 29,
        Title = 31,
        Map = 33,
        MoveCost = 37,
        OfferNpc = 38,
        Condition1 = 39,
        Condition2 = 41,
        OfferTalks = 43,
        EndNpc = 44,
        EndTalks = 46,
        Exp = 47,
        Reward1 = 49, // four rewards, each with its items and their count
        Power = 57,
        Local = 60,
        Warp = 66,
        Action1 = 67, // six actions
        Link = 73,
        Again = 74,
        Camera = 75
    };
};

std::string Term(const char* kind, int index) {
    return Localization::Translate(fmt::format("TextData.QuestInfo.{}.{}", kind, index));
}
// The numbers of the dialogue lines in a cell, without zeros. The first text that isn't a number ends the list.
List<int> ReadTalks(Cell cell, const char* complaint, int index) {
    // Parts 101, 0, 102, x, 103 give the list 101, 102 and one error: the zero is skipped, and 103
    // is lost because reading stops at x.
    List<int> talks;
    for (Cell part : cell.Split()) {
        std::optional<int> talk = ParseNumber<int>(part.Text());
        if (!talk) {
            Log::Error("{}{}", complaint, index);
            break;
        }
        if (*talk != 0) talks.Add(*talk);
    }
    return talks;
}

void ReadGoals(const TableRow& row, Row& quest) {
    // The columns are 9, 13, 17, 21 and 25. Unused goals are added too, so a goal's position in
    // the list is its number in the table. The two checks below only log.
    for (int column = Column::Goal1; column < Column::DropItem; column += 4) {
        QuestTargetInfo goal;
        row.Read(column, goal.iQuest_Goal_Type, goal.iQuest_Goal_Target, goal.iQuest_InnerGoal_Target,
                 goal.iQuest_Goal_Var);
        if (column == Column::Goal1 && goal.iQuest_Goal_Var == 0)
            Log::Error("1번 퀘스트 목적값이 0 일 수 있나요?? 퀘스트 인덱스 : {}", quest.iQuest_Index);
        if (goal.iQuest_Goal_Type == ToInt(GoalType::Talk) && goal.iQuest_Goal_Var != 1)
            Log::Error("대화목적 퀘스트 인데 여러번 대화해야하나요? 퀘스트 인덱스 :{}", quest.iQuest_Index);
        quest.List_QuestTarget.Add(std::move(goal));
    }
}

// Each of the rewards has an item for every class.
void ReadRewards(const TableRow& row, Row& quest) {
    constexpr int Rewards = 4;
    for (int slot = 0; slot < Rewards; ++slot) {
        const int column = Column::Reward1 + 2 * slot;
        CellParts items = row[column].Split();
        const std::string_view amount = row[column + 1].Text();
        // If the count isn't a number, the items are still added, with a count of 0.
        std::optional<int> count = ParseNumber<int>(amount);
        if (!count) Log::Info("퀘스트 보상 숫자 오류 {} / {} / {}", amount, row.Place(), slot);
        if (items.Count() != ClassCount)
            Log::Error("퀘스트문서 보상 인덱스를 확인해주세요 인덱스 : {} / {}", quest.iQuest_Index, slot);
        // The position in the cell decides the class: the first item goes to JOB_TYPE 1, the
        // second to 2. Items beyond ClassCount are ignored, and with too few the remaining classes
        // get nothing from this slot.
        for (int j = 0; j < std::min(items.Count(), ClassCount); ++j) {
            // The list is made before the item is checked, so a class can have an empty list. That
            // is why CheckRewards looks into the lists instead of counting them.
            List<QuestReward>& rewards = quest.dicQuest_RewardItem.Ensure(static_cast<JOB_TYPE>(j + 1));
            if (int item = items[j].Int()) rewards.Add({item, count.value_or(0)});
        }
    }
}

// Each cell has an NPC, a number that isn't used, and the lines of the dialogue. The last cell has only lines.
void ReadActions(const TableRow& row, Row& quest) {
    constexpr int LastAction = SP_Quest_Process::TalkAtStart;
    for (int action = 1; action <= LastAction; ++action) {
        const CellParts parts = row[Column::Action1 + action - 1].Split();
        // A cell that starts with "0" holds no action, and its number is then absent from the
        // dictionary.
        if (parts[0].Text() == "0") continue;
        const int firstLine = action == LastAction ? 0 : 2;
        // At least one line is required. For actions before the last this means three parts: a
        // cell with just an NPC and the second number is logged and skipped.
        if (parts.Count() <= firstLine) {
            Log::Error("특수행동 데이터를 확인해주세요 : {}", quest.iQuest_Index);
            continue;
        }
        struct_Exception_Action talk;
        if (action != LastAction) talk._i32_NpcIndex = parts[0].Int();
        // Unlike ReadTalks, this keeps zeros among the lines.
        for (int i = firstLine; i < parts.Count(); ++i) talk.List_i32_TalkIndex.Add(parts[i].Int());
        quest.Dic_Exception_TalkList.Add(action, std::move(talk));
    }
}

void ReadOffer(const TableRow& row, Row& quest) {
    row.Read(Column::OfferNpc, quest.iQuest_OfferNpcIdx);
    for (int column : {Column::Condition1, Column::Condition2}) {
        QuestOffer offer;
        row.Read(column, offer.iQuest_Offer_Type, offer.iQuest_Offer_Value);
        // A type below 1 means no condition, so the list holds none, one or two. If just the
        // second pair of columns is filled, its condition comes first in the list.
        if (offer.iQuest_Offer_Type >= 1) quest.List_QuestOffer.Add(offer);
    }
    quest.List_Quest_OfferNpcTalkIdx =
        ReadTalks(row[Column::OfferTalks], "_textData_QuestInfo_ OfferTalkIndex Error", quest.iQuest_Index);
}
void ReadEnd(const TableRow& row, Row& quest) {
    row.Read(Column::EndNpc, quest.iQuest_RewardNpcIdx, quest.iQuest_RewardNpcPos);
    quest.List_Quest_RewardNpcTalkIdx =
        ReadTalks(row[Column::EndTalks], "_textData_QuestInfo_ List_Quest_RewardNpcTalkIdx Error", quest.iQuest_Index);
    row.Read(Column::Exp, quest.iQuest_RewardExp, quest.iQuest_RewardCoin);
    ReadRewards(row, quest);
}

// Reads all columns after the index.
void ReadQuest(const TableRow& row, Row& quest) {
    // Here, and for the move cost and the retaking flag below, a cell that isn't a number counts
    // as 0 without a log entry.
    quest.iQuest_NextIndex = ParseNumberOr(row[Column::Next].Text(), 0);
    // Both texts are looked up by iQuest_Index, so the caller must have read the index before.
    quest.strQuest_Name = Term("Name", quest.iQuest_Index);
    quest.strQuest_Explain = Term("Desc", quest.iQuest_Index);
    row.Read(Column::Kind, quest.iQuest_Type, quest.iQuest_Tab, quest.iQuest_Group, quest.iQuest_Step);
    ReadGoals(row, quest);
    row.Read(Column::DropItem, quest.iQuest_DropItem1, quest.iQuest_DropItemRate1);
    quest.strQuest_Title = row[Column::Title].Translated();
    row.Read(Column::Map, quest.iQuest_GoalLocationMapIDX, quest.iQuest_GoalLocation1, quest.iQuest_GoalLocation2,
             quest.iQuest_GoalLocation3);
    quest.iQuest_MoveCost = ParseNumberOr(row[Column::MoveCost].Text(), 0);
    ReadOffer(row, quest);
    ReadEnd(row, quest);
    row.Read(Column::Power, quest.iQuest_ProperAtk);
    row.Read(Column::Local, quest.strQuest_Local, quest.iQuest_SaveArr, quest.iQuest_SaveShift,
             quest.iQuest_SelectRewardItem, quest.iQuest_Tutorial);
    row.Read(Column::Warp, quest.iQuest_WarpIndex);
    ReadActions(row, quest);
    row.Read(Column::Link, quest.iQuest_Link);
    quest._i32ReAcceptAble = ParseNumberOr(row[Column::Again].Text(), 0);
    row.Read(Column::Camera, quest.iCameraAction_Index, quest.iEpisodeIndex, quest.iEFFOnOff);
}

// Within a chain of quests only the last one may have rewards.
void CheckRewards(const Row& quest) {
    // It needs a fully read quest and changes nothing. A link of 1 forbids coins, experience and
    // items, each logged by itself; a link of 0 demands at least one of them. Other link values
    // aren't checked.
    bool hasItems = false;
    for (const auto& [job, rewards] : quest.dicQuest_RewardItem) hasItems |= !rewards.Empty();
    bool hasCoin = quest.iQuest_RewardCoin != 0, hasExp = quest.iQuest_RewardExp != 0;
    int index = quest.iQuest_Index;
    if (quest.GoesOn()) {
        if (hasCoin) Log::Error("연계 퀘스트에 보상 재화 있음{}", index);
        if (hasExp) Log::Error("연계 퀘스트에 보상 경험치 있음{}", index);
        if (hasItems) Log::Error("연계 퀘스트에 보상 아이템 있음{}", index);
    } else if (quest.iQuest_Link == 0 && !hasCoin && !hasExp && !hasItems)
        Log::Error("퀘스트에 보상 없음{}", index);
}
} // namespace

// The first four rows hold the names of tabs, the quests follow.
bool TextData_QuestInfo::ReadTextData_New(std::string_view text) {
    constexpr int TabRows = 4;
    *this = {};
    bool isWhole = ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        if (row.Number() < TabRows) {
            List<std::string> names;
            for (Cell name : row[0].Split()) names.Add(Localization::Translate(name.Text()));
            // The key is the row's number, 0 to 3, and the names keep their order in the cell.
            TapInfo.Set(row.Number(), std::move(names));
            return true;
        }
        auto* quest = NewRow<Row>();
        row.Read(Column::Index, quest->iQuest_Index);
        // The index is checked before anything else is read, so a row with a negative one adds no
        // quest.
        int index = quest->iQuest_Index;
        if (index < 0) return false;
        ReadQuest(row, *quest);
        m_dicTextData_QuestInfo_New.Add(index, quest);
        // If several quests carry this mark, the last one read stays.
        if (quest->iQuest_Tutorial == QuestTutorial::Leads) iTutorialClear = index;
        if (quest->iQuest_Tutorial == QuestTutorial::ChoosesFaction)
            m_dicTextData_SpecificQuestInfo.Set(enum_SpecificQuest::Select_Partisan, quest);
        CheckRewards(*quest);
        return true;
    });
    // A chain spans several rows, so it can't be built while they are still being read. If
    // ReadTable reports failure, no chains are made.
    if (isWhole) LinkQuestSet();
    return isWhole;
}

// Quests that go on form a chain with the next one that doesn't. Those at the beginning of the table form none, nor do
// those at its end without such a last quest.
void TextData_QuestInfo::LinkQuestSet() {
    // Neighbours are those in the order of the dictionary; iQuest_NextIndex plays no part. Take
    // quests 1 to 5 with the links 1, 0, 1, 1, 0: quest 1 is passed over as part of the beginning,
    // quest 2 ends the beginning, and 3, 4 and 5 become a chain that starts at 3 and ends at 5.
    m_dicTextData_LinkedQuestInfo.Clear();
    List<Row*> chain;
    bool isBeginning = true;
    for (const auto& [index, quest] : m_dicTextData_QuestInfo_New) {
        // Every quest is first marked as outside a chain. AddChain overwrites this once the last
        // quest of the chain is found, so quests left in an unfinished chain keep NoChain.
        quest->iQuest_Link_StartIndex = Row::NoChain;
        if (quest->GoesOn()) {
            if (!isBeginning) chain.Add(quest);
            continue;
        }
        isBeginning = false;
        // Nothing led up to this quest, so it stands alone and gets no chain of one.
        if (chain.Empty()) continue;
        chain.Add(quest);
        AddChain(chain);
        chain.Clear();
    }
}
void TextData_QuestInfo::AddChain(const List<Row*>& quests) {
    // The list mustn't be empty. LinkQuestSet passes at least two quests: one or more that go on,
    // and the one that ends them.
    LinkedQuest_Data chain{.Int32_StartQuestIndex = quests.First()->iQuest_Index,
                           .Int32_EndQuestIndex = quests.Last()->iQuest_Index};
    for (Row* quest : quests) {
        quest->iQuest_Link_StartIndex = chain.Int32_StartQuestIndex;
        chain.List_QuestIndex.Add(quest->iQuest_Index);
    }
    m_dicTextData_LinkedQuestInfo.Add(chain.Int32_StartQuestIndex, std::move(chain));
}

bool _TextData_QuestInfo_New::IsCanCancleAbleType() const {
    return iQuest_Type == ToInt(QuestType_New::Sub);
}
std::array<Int3, 5> _TextData_QuestInfo_New::GoalTiles() const {
    // Both x and y must be there: a list of 12 and 34 gives the tile (12, 34), while one with just
    // 12 gives Int3().
    const auto tile = [](const List<int>& place) { return place.Has(1) ? Int3(place[0], place[1]) : Int3(); };
    return {tile(iQuest_GoalLocation1), tile(iQuest_GoalLocation2), tile(iQuest_GoalLocation3)};
}
bool _TextData_QuestInfo_New::HasType(GoalType type) const {
    // All goals are compared, including unused ones, so asking for a type with the value 0 would
    // match those.
    return std::ranges::count(List_QuestTarget, ToInt(type), &QuestTargetInfo::iQuest_Goal_Type) > 0;
}
bool _TextData_QuestInfo_New::BeginsWith(GoalType type) const {
    // The check for an empty list comes first because a quest object that hasn't been filled from
    // a row has no goals.
    return !List_QuestTarget.Empty() && List_QuestTarget.First().iQuest_Goal_Type == ToInt(type);
}
