#include "tables/TextData_Define.h"

#include "engine/Guard.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "protocol/ClanPayments.h"
#include "protocol/Enums.h"
#include "tables/TableReader.h"

TextData_Define& TextDataHolder::GetTextData_Define() {
    return Held<TextData_Define>();
}
static const TableResource define("Harvolen_Define", TextDataHolder::GetTextData_Define,
                                  &TextData_Define::ReadTextData);

TranningDetailBit::TranningDetailBit() : _CostType_Reset(enum_CostType::Gold) {}

const std::string& TextData_Define::Value(const std::string& key) const {
    static const std::string none;
    const std::string* value = m_dicTextData_Define.Find(key);
    return value ? *value : none;
}

// The fields are filled in two passes: ReadFields takes each row as it comes, and the functions after it look up whole
// keys. What a value does that isn't a number differs from one to the next, and operators' tables rely on it. New
// settings need no field: ask Value or Number by their key.
bool TextData_Define::ReadTextData(std::string_view text) {
    *this = {};
    bool isWhole = ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Column { Value = 1 };
        std::string key(row[0].Text());
        if (key.empty()) return false; // an empty key ends the table
        Cell value = row[Value];
        if (!Has(key)) m_dicTextData_Define.Add(key, value.To<std::string>());
        ReadFields(key, value);
        return true;
    });
    if (!isWhole) return false;
    ReadLists();
    ReadTraining();
    ReadPricesAndTimes();
    return true;
}

// A key counts if it contains the word below. So a row with a suffix can replace the plain one above it, without taking
// that out of the table.
void TextData_Define::ReadFields(const std::string& key, const Cell& value) {
    static constexpr std::pair<const char*, int TextData_Define::*> numbers[]{
        {"BingoChangeCount", &TextData_Define::_i32BinogChangeCount},
        {"BingoChoiceID", &TextData_Define::_i32Bingo_Choice_TicketID},
        {"BingoRandomID", &TextData_Define::_i32Bingo_Random_TicketID},
        {"PartyDungeon_TicketID", &TextData_Define::_i32Party_Dungeon_TicketID},
        {"PartyDungeon_Ticket_ResultCount", &TextData_Define::_i32Party_Dungeon_ResultCount},
        {"Int_Tower_MaxCount", &TextData_Define::_i32InfTower_MaxEnterCount},
        {"WorldBangPa_ChargeItem_ID", &TextData_Define::_i32WorldBangPa_ChargeItemID}};
    const auto is = [&](const char* word) {
        if (!Contains(key, word)) return false;
        if (key != word && Has(word)) Log::Info("Define {} replaces {}", key, word);
        return true;
    };
    for (const auto& [word, field] : numbers)
        if (is(word)) this->*field = value.Int();
    if (is("MultyDonation")) _bActiveMultyDonation = value.Int() != 0;
    if (is("Tranning_ReNewAll")) _bUseTranningReNewAll = value.Int() != 1; // 1 means "don't use the settings"
    if (is("UseItemProtect")) _bUseItemProtect = value.Int() == 1;
    if (is("InfinityTower_CheckBox")) _strCheckBox_Text = value.Text();
    if (is("Npc_Funtion_ON_")) ReadSounds(Dic_Npc_Funtion_Open_Sound, key, value, "ON");
    if (is("Npc_Funtion_OFF_") && value.Text() != "0" && !value.Text().empty())
        ReadSounds(Dic_Npc_Funtion_Close_Sound, key, value, "OFF");
    if (key == "MapIndex_Open") {
        int region = 0;
        for (Cell part : value.Split()) {
            if (!Dic_bUsedMap.Contains(region)) Dic_bUsedMap.Add(region, part.Int() == 1);
            region++;
        }
    }
}

void TextData_Define::ReadSounds(Dictionary<int, List<std::string>>& sounds, const std::string& key, const Cell& value,
                                 const char* state) {
    std::optional<int> npcindex = ParseNumber<int>(key.substr(key.rfind('_') + 1));
    if (!npcindex) Log::Info("Npc_Funtion_On Conver Error{}", key);
    if (sounds.Contains(npcindex.value_or(0)))
        Log::Info("같은 기능npc 인덱스 사운드 등록 시도 {} : {}", state, npcindex.value_or(0));
    else
        sounds.Add(npcindex.value_or(0), value.To<List<std::string>>());
}

void TextData_Define::NpcFuntion_SoundPlay(int npcindex, bool IsOn) {
    const List<std::string>* sounds = (IsOn ? Dic_Npc_Funtion_Open_Sound : Dic_Npc_Funtion_Close_Sound).Find(npcindex);
    if (sounds && !sounds->Empty())
        Game().PlayVoice((*sounds)[Random::Range(0, sounds->Count())]);
    else
        Log::Info("등록 안된 사운드 재생 시도 NpcFuntion_SoundPlay :{} ", npcindex);
}

// The numbers of a list. Parts that aren't numbers are left out.
static List<int> Numbers(std::string_view list) {
    List<int> numbers;
    for (Cell part : Cell(list).Split())
        if (std::optional<int> number = ParseNumber<int>(part.Text())) numbers.Add(*number);
    return numbers;
}

// The numbers of talks in a list. Parts that aren't numbers are logged and left out.
static List<int> Talks(const std::string* list) {
    List<int> talks;
    if (!list) return talks;
    for (Cell part : Cell(*list).Split()) Guarded("TextData_Define", [&] { talks.Add(part.Int()); });
    return talks;
}

// Calls `each` for every pair of numbers in a list such as "1_5/2_7". Other parts are left out.
template <typename Each>
static void EachPair(std::string_view list, Each each) {
    for (Cell pair : Cell(list).Split()) {
        CellParts parts = pair.Split('_');
        if (parts.Count() < 2) continue;
        std::optional<int> first = ParseNumber<int>(parts[0].Text()), second = ParseNumber<int>(parts[1].Text());
        if (first && second) each(*first, *second);
    }
}

void TextData_Define::ReadLists() {
    EachPair(Value("Request_RefleshCostValue"), [this](int price, int currency) {
        List_CostType_RequestCostValue.Add(price);
        List_CostType_RequestCostType.Add(currency == 0 ? enum_CostType::Coin : enum_CostType::Silver);
    });
    List_AutoPlay_AreaValue = Numbers(Value("AutoPlay_AreaValue"));
    iAutoPlay0m_AutoGetItem_AreaValue = Number("AutoPlay0m_AutoGetItem_AreaValue");
    List_AutoGetItem_AreaValue = Numbers(Value("AutoGetItem_AreaValue"));
    List_NPCSearch_AreaValue = Numbers(Value("NPCSearch_AreaValue"));
    _List_i32_BossArea_Tutorial_TalkIndex = Talks(Find("BossArea_Tutorial_TalkIndexList"));
    _List_i32_WorldBangPa_Guide_TalkIndex = Talks(Find("WorldBangPa_Guide_TalkIndexList"));

    // The minimap needs all values, so if one isn't a number, the whole list is replaced by the usual one.
    const std::string& views = Value("MiniMap_ShowTileScale");
    List_MiniMap_ShowAreaValue = Numbers(views);
    if (List_MiniMap_ShowAreaValue.Count() < Cell(views).Split().Count()) List_MiniMap_ShowAreaValue = {10, 20, 30, 40};
    List_EventCost_Value = Numbers(Value("EventCost"));

    if (const std::string* donations = Find("MunpaDonation")) {
        int type = 0;
        for (const ClanDonation& kind : ClanDonationsIn(*donations)) {
            ++type;
            m_dicMunpaDonation.Add(type, {._costType = kind.InRubies ? enum_CostType::Gold : enum_CostType::Coin,
                                          ._i32Exp = kind.Brings.Exp,
                                          ._i32GetItemCount = kind.Brings.Tokens,
                                          ._i32GetDonationValue = kind.Brings.Credit,
                                          ._i32Cost = kind.Price,
                                          ._i32Type = type});
        }
    }
    EachPair(Value("Event_Equipment_Reinforce"), [this](int item, int isOn) {
        if (!m_dicEvent_Equipment_Reinforce.Contains(item)) m_dicEvent_Equipment_Reinforce.Add(item, isOn != 0);
    });
}

// Reads the stats of each grade from "{1/2/3/4/5}{...}". The fifth value isn't used for training centres.
static List<EachLevelBaseStat> BaseStats(const std::string& value, const char* error) {
    constexpr int Stats = 5;
    List<EachLevelBaseStat> grades;
    std::string list = ReplaceAll(value, "{", "");
    for (Cell grade : Cell(list).Split('}')) {
        List<int> stats = Numbers(grade.Text());
        if (stats.Count() >= Stats) grades.Add({stats[0], stats[1], stats[2], stats[3]});
    }
    if (grades.Empty()) {
        grades.Add({2, 2, 2, 2});
        Log::Error(error);
    }
    return grades;
}

void TextData_Define::ReadTraining() {
    TranningDetailBit& training = _STranningDetailBit;
    if (const std::string* widths = Find("Tranning_AddStat_Bit")) {
        int* const fields[] = {&training._i32HimBit, &training._i32ConBit, &training._i32MinBit,
                               &training._i32MasteryBit, &training._i32MugongBit};
        CellParts parts = Cell(*widths).Split();
        for (int i = 0; i < std::min<int>(parts.Count(), std::size(fields)); i++) *fields[i] = parts[i].Int();
    }
    training._List_EachLevelBaseStat_Money = BaseStats(EnsureGrades("Traninng_BaseStat_Money", "{2/2/2/2/2}"),
                                                       "(_STranningDetailBit._List_EachLevelBaseStat_Money Error");
    training._List_EachLevelBaseStat_Gold = BaseStats(EnsureGrades("Traninng_BaseStat_Gold", "{4/4/4/4/4}"),
                                                      "(_STranningDetailBit.Traninng_BaseStat_Gold Error");
    ReadRights(training);
}
// The value of a key. A missing one is added, with the same stats for each grade, since other code reads it by its key,
// too.
const std::string& TextData_Define::EnsureGrades(const char* key, const char* stats) {
    if (Has(key)) return m_dicTextData_Define[key];
    constexpr int Grades = 10;
    std::string grades;
    for (int grade = 0; grade < Grades; grade++) grades += stats;
    return m_dicTextData_Define.Add(key, grades);
}
// The value of a key, or the usual one if it's missing or isn't a number. The latter is logged.
int TextData_Define::Setting(const char* key, int usual) const {
    const std::string* value = Find(key);
    const std::optional<int> number = value ? ParseNumber<int>(*value) : usual;
    if (!number) Log::Info("Define Error -{}", key);
    return number.value_or(usual);
}
void TextData_Define::ReadRights(TranningDetailBit& training) const {
    const std::pair<const char*, bool*> rights[] = {
        {"Traninng_bAccept_BangPa_To_Tranning", &training._bAccept_BangPa_To_Tranning},
        {"Traninng_bAccept_Tranning_To_BangPa", &training._bAccept_Tranning_To_BangPa_Gold},
        {"Traninng_bAccept_Tranning_To_BangPaMaster", &training._bAccept_Tranning_To_BangPaMaster_Gold},
        {"Traninng_bAccept_Tranning_To_BangPa_Money", &training._bAccept_Tranning_To_BangPa_Money},
        {"Traninng_bAccept_Tranning_To_BangPaMaster_Money", &training._bAccept_Tranning_To_BangPaMaster_Money},
        {"Traninng_bAccept_Tranning_To_BangPaMembers_Money",
         &training._bAccept_Traninng_bAccept_Tranning_To_ALLBangPaMembers_Money},
        {"Traninng_bAccept_Tranning_To_BangPaMembers_Gold",
         &training._bAccept_Traninng_bAccept_Tranning_To_ALLBangPaMembers_Gold},
        {"Traninng_bAccept_ResetStat", &training._bAccept_ResetStat}};
    for (const auto& [key, right] : rights) *right = Setting(key, 0) != 0;
    training._CostType_Reset =
        enum_CostType{Setting("Traninng_bAccept_ResetStat_CostType", ToInt(training._CostType_Reset))};
    training._i32_ResetCost = Setting("Traninng_bAccept_ResetStat_Cost", training._i32_ResetCost);
}

// If one isn't a number, this throws, and those that follow aren't read.
void TextData_Define::ReadPricesAndTimes() {
    if (const std::string* delay = Find("StandbyDelta")) _fStandbyDelta = Cell(*delay).Int() / 1000.f;
    if (const std::string* cost = Find("BossArea_EnterCost")) _i32_BossArea_EnterCost = Cell(*cost).Int();
    if (const std::string* type = Find("BossArea_EnterCostType"))
        _CostType_BossArea_EnterCostType = Cell(*type).To<enum_CostType>();
    if (const std::string* time = Find("Awake_Common_CoolTime"))
        _i32_Awake_Common_CoolTime = Cell(*time).To<uint32_t>();
}
