/*
 * Loads the table of requests and works out their texts, prices, states and sort order.
 * ReadTextData passes a row to ReadRow, which builds the object, and then to Add, which files the
 * same pointer by index and by region and keeps the least level and title of a region up to date.
 * Goals, places and names of monsters are looked up in the tables of NPCs, items and warps when
 * they are asked for, so those tables have to be loaded by then, not while this one is read. The
 * static rules at the end work on plain flags and numbers and need no request.
 */
#include "tables/quests/TextData_Request.h"

#include "engine/Log.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "game/rules/QuestOrder.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/ClassMask.h"
#include "protocol/Quests.h"
#include "tables/TableReader.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/world/TextData_WarpInfo.h"

TextData_Request& TextDataHolder::GetTextData_Request() {
    return Held<TextData_Request>();
}
static const TableResource request("Harvolen_LocalquestInfo", TextDataHolder::GetTextData_Request,
                                   &TextData_Request::ReadTextData);

// --- Reading

static _TextData_Request* ReadRow(const TableRow& row) {
    // Columns count from 0. The first read takes 0 to 7 and the second 13 to 16, so 8 to 12 are
    // skipped; Count is 18 and Title 19.
    enum Column { Warp = 13, Items = 17, Count, Title };
    auto* request = NewRow<_TextData_Request>();
    row.Read(0, request->_i32Index, request->_i32Local, request->_i32Limit_Myungho, request->_i32Grade,
             request->_i32Type, request->_i32Targetindex, request->_i32TargetValue, request->_i32DropItem);
    row.Read(Warp, request->_i32_WarpInfoIndex, request->_i32MoveCost, request->i32Reward_Exp, request->i32Reward_Coin);
    const CellParts items = row[Items].Split();
    // The classes count from 1 but the parts of the cell from 0, so class 1 gets items[0]. The
    // cell needs a part for each class.
    for (int job = 1; job <= ClassCount; ++job)
        request->_Dic_Job_RewardItem.Add(static_cast<JOB_TYPE>(job), items[job - 1].Int());
    request->i32Reward_ItemCount = row[Count].Int();
    const int level = request->_i32Limit_Myungho;
    // A row of 19 cells ends before this column and takes its level as the title. With 20 cells
    // the title is parsed, and the level is what it falls back on.
    request->Title = row.Count() > Title ? ParseNumberOr(row[Title].Text(), level) : level;
    auto text = [request](const char* kind) {
        // The texts are found by index, not read from the row: request 12 has its title under
        // "TextData.LocalQuestInfo.QuestName.12". So the index must be read before this is called.
        return Words(fmt::format("TextData.LocalQuestInfo.{}.{}", kind, request->_i32Index));
    };
    request->_StrTitle = text("QuestName");
    request->_StrDetailExplain = text("Detail");
    request->_StrGoal = text("QuestTabDesc");
    return request;
}

bool TextData_Request::ReadTextData(std::string_view text) {
    *this = {};
    // Skips line breaks before the header. If there is nothing else, the search gives npos, and
    // min turns that into the whole length, since remove_prefix must not go past the end.
    text.remove_prefix(std::min(text.find_first_not_of("\r\n"), text.size()));
    const std::string_view header = text.substr(0, text.find_first_of("\r\n"));
    if (!header.empty()) ReadTabNames(header);
    return ReadTable(text.substr(header.size()), RowIds::Any, [this](const TableRow& row) {
        // A broken row is logged and the others are still read. ReadRow is done before Add starts,
        // so a row that can't be parsed leaves nothing in the dictionaries.
        try {
            Add(ReadRow(row));
        } catch (const std::exception&) {
            const int line = row.Place() + 2; // the line in the file, from 1, with the header
            Log::Error("TextData_Request ReadTextdata Error -  : LineNumber : {}", line);
        }
    });
}

// The names stand together in the second cell of the header and get their places from 0 on. A
// header with fewer than two cells is logged and leaves the names empty, but the rows are read all
// the same.
void TextData_Request::ReadTabNames(std::string_view header) {
    const CellParts cells = Cell(header).Split('\t');
    if (cells.Count() < 2) return Log::Error(" : {}", header);
    int place = 0;
    for (Cell name : cells[1].Split()) m_dic_RequestTabName.Add(place++, name.Translated());
}

void TextData_Request::Add(_TextData_Request* request) {
    const int region = request->_i32Local;
    m_dicTextData_Request.Add(request->_i32Index, request);
    m_dicTextData_ListRequest.Ensure(region).Add(request);
    m_dicTextData_LocalListRequest_Index.Ensure(region).Add(request->_i32Index);
    // Requests from scrolls are already in the dictionary and the lists here; they just must not
    // lower the limits of their region.
    if (request->_i32Grade == request->OfScroll) return;
    // The first request of a region is compared with itself and so sets the value. Levels 30, 20,
    // 25 leave 30, 20, 20, so the order of the rows doesn't matter.
    const auto note = [region](Dictionary<int, int>& least, int needed) {
        least.Set(region, std::min(least.Get(region, needed), needed));
    };
    note(m_dicTextData_LocalMinMyunghoIndex_WithOut_Scroll, request->_i32Limit_Myungho);
    note(LeastTitles, request->Title);
}

// --- Texts

std::string _TextData_Request::GetSingleExplain() const {
    return ReplaceAll(_StrDetailExplain, "■", "\n");
}

std::string _TextData_Request::TargetName() const {
    const auto* npc = TextDataHolder::GetTextData_NPCInfo().Find(_i32Targetindex);
    return npc ? npc->GetNPCName() : "";
}
// The table's own text comes first, then the general text for any monster, then one made from the
// type. The result is empty if the monster, or the item of a Drops request, isn't found.
std::string _TextData_Request::GetGoal() const {
    if (!_StrGoal.empty() && _StrGoal != "0") return _StrGoal;
    if (_i32Targetindex == 0) return Words("UI.ReQuest.GoalText.Kill_BASE");
    const auto* npc = TextDataHolder::GetTextData_NPCInfo().Find(_i32Targetindex);
    if (!npc) return "";
    auto text = [npc](const char* key) { return ReplaceAll(Words(key), "<NPCNAME>", npc->GetNPCName()); };
    if (_i32Type == Defeats || _i32Type == DefeatsOfScroll) return text("UI.ReQuest.GoalText.Kill");
    // Types other than the three known ones get no item either and so end with the empty text
    // below.
    const auto* item = _i32Type == Drops ? TextDataHolder::GetTextData_ItemInfo().Find(_i32DropItem) : nullptr;
    if (!item) return "";
    return ReplaceAll(text("UI.ReQuest.GoalText.GETITEM"), "<ITEMNAME>", item->NameInText(_bDropItemBoundType));
}

const _TextData_WarpInfo* _TextData_Request::Warp() const {
    return TextDataHolder::GetTextData_WarpInfo().Find(_i32_WarpInfoIndex);
}
std::shared_ptr<MapInfo> _TextData_Request::Map() const {
    return Warp() ? Game().mapManage->GetMapInfo(Warp()->iWarp_MapID) : nullptr;
}
std::string _TextData_Request::GetLocate() const {
    const std::shared_ptr<MapInfo> map = Map();
    // Map() gives something only if Warp() found a row, so Warp() can't be null behind this check.
    return map ? map->NameAt(Warp()->WarpPoint) : "";
}
std::string _TextData_Request::GetLocate_WorldName() const {
    const std::shared_ptr<MapInfo> map = Map();
    return map ? map->GetWorldMapName() : "";
}

std::string TextData_Request::GetLocalName(int i32Local) {
    return Words("UI.QUEST.REGION.NAME_" + std::to_string(i32Local));
}

// --- Rules

std::optional<TextData_Request::RefreshPrice> TextData_Request::GetRefleshCostType(int i32TryRefleshTime) {
    const TextData_Define& define = TextDataHolder::GetTextData_Define();
    // The number of refreshes is the place in both lists, but only the list of values is asked for
    // its length, so the list of types must be at least as long.
    if (!define.List_CostType_RequestCostValue.Has(i32TryRefleshTime)) return {};
    return RefreshPrice{define.List_CostType_RequestCostType[i32TryRefleshTime],
                        define.List_CostType_RequestCostValue[i32TryRefleshTime]};
}

enum_RequestState TextData_Request::GetQuestState(bool bClear, bool bProcess, bool bReward) {
    // Clear outranks progress: a cleared request whose reward is still waiting is NeedReward even
    // if bProcess is set. Without bClear, bReward has no effect.
    if (bClear) return bReward ? enum_RequestState::End : enum_RequestState::NeedReward;
    return bProcess ? enum_RequestState::Process : enum_RequestState::Ready;
}
enum_RequestState TextData_Request::GetQuestState(const RequestData& questData) {
    return GetQuestState(questData._bClear, questData._bProgress, questData._bReward);
}

int TextData_Request::Get_SortScore(int i32_Index, enum_RequestState state) {
    constexpr int Top = 1 << 30; // a bit above every possible index, like those for the places below
    // An earlier place sets a higher bit, which outweighs the index. Index 5 scores 1073741829 at
    // place 0 and 536870917 at place 1. Within one place the higher index comes first.
    return i32_Index | (Top >> PlaceInList(QuestList::Requests, QuestStageOf(state)));
}
