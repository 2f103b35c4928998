/*
 * Tells at which fraction of an attack animation the blow lands, by model, animation and
 * direction. ReadTextData sorts whole rows into one table for players and one for NPCs, with
 * ReadDirections parsing one animation at a time. GetAttackTiming then looks for the model's row,
 * falls back to the row for all models and at last to a usual value, and adds the offset from the
 * game's options.
 */
#include "tables/combat/TextData_AttackTime.h"

#include "game/GameMain.h"
#include "game/GameOption.h"
#include "tables/TableReader.h"
#include "tables/combat/TextData_PCInfo.h"
#include "tables/quests/TextData_NPCInfo.h"

TextData_AttackTime& TextDataHolder::GetTextData_AttackTime() {
    return Held<TextData_AttackTime>();
}
static const TableResource attackTime("Harvolen_AttackTimingInfo", TextDataHolder::GetTextData_AttackTime,
                                      &TextData_AttackTime::ReadTextData);

namespace {
constexpr int Animations = 10, Directions = 8;
constexpr int PlayerRow = 1, NpcRow = 2; // values of the first cell: what the row is about
constexpr int AnyModel = 0;              // the index of the row for all models without one of their own

// Reads the timings of one animation: eight directions, each with a fraction such as "3/10". If something is missing,
// this is logged, and nothing is returned.
std::optional<Dictionary<AttackDir, float>> ReadDirections(const TableRow& row, int type, int index, int animation) {
    // Returns nullopt so that a failed check can log and leave in one statement. The animation and
    // the row are logged counting from 1.
    auto complain = [&](const char* what) {
        Log::Error("TextData_AttackTime -error 타입 {} / {}인덱스의 {}{}{} 번 째 줄", type, index, animation + 1, what,
                   row.Place() + 1);
        return std::nullopt;
    };
    enum Column { Animation1 = 2 };
    // Animation 0 is in column 2, and animation 9 in column 11.
    const CellParts parts = row[Animation1 + animation].Split(',');
    if (parts.Count() != Directions) return complain("공격 모션의 방향이 8개가 아닙니다");
    Dictionary<AttackDir, float> timings;
    for (Cell part : parts) {
        const CellParts fraction = part.Split();
        if (fraction.Count() != 2) return complain("공격 모션을 확인해 주세요");
        // The number of timings so far is the direction, so the parts must follow the values of
        // AttackDir: the first gets 0, the eighth 7. The casts come before the division, as 3/10
        // in integers would be 0 instead of 0.3.
        timings.Add(static_cast<AttackDir>(timings.Count()),
                    static_cast<float>(fraction[0].Int()) / static_cast<float>(fraction[1].Int()));
    }
    return timings;
}
} // namespace

bool TextData_AttackTime::ReadTextData(std::string_view text) {
    m_dicTextData_AttackTime_PC.Clear();
    m_dicTextData_AttackTime_NPC.Clear();
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Column { Index = 1 };
        // Both cells must be numbers; a row with other text there is logged and skipped.
        const std::optional<int> type = ParseNumber<int>(row[0].Text()), index = ParseNumber<int>(row[Index].Text());
        if (!type || !index) {
            Log::Info("공격 타이밍 의 캐릭터 타입이나 인덱스가 이상합니다.{} 번 째 줄{}", row.Place() + 1, row.Text());
            return;
        }
        auto* timings = NewRow<_TextData_AttackTime_PC>();
        bool isWhole = true;
        // Goes on after a failure, so that one reading logs every faulty animation of the row.
        for (int animation = 0; animation < Animations; animation++) {
            if (auto directions = ReadDirections(row, *type, *index, animation))
                timings->Dic_AnimNum_Dir_Timing.Add(animation, *directions);
            else
                isWhole = false;
        }
        // A row counts as a whole or not at all: one bad fraction drops all ten animations, and
        // the model then uses row 0 if there is one. Types other than 1 and 2 are dropped too,
        // without a message of their own.
        if (!isWhole || (*type != PlayerRow && *type != NpcRow)) return;
        auto& table = *type == PlayerRow ? m_dicTextData_AttackTime_PC : m_dicTextData_AttackTime_NPC;
        if (!table.Contains(*index))
            table.Add(*index, timings);
        else
            Log::Error("{} 번 째 줄TextData_AttackTimeError _  {} Index 중복 에러  {}", row.Place() + 1,
                       *type == PlayerRow ? "PC" : "NPC", *index);
    });
}

float TextData_AttackTime::GetAttackTiming(int index, CharacterType characterType, int animNum, int nDir) const {
    using enum AttackDir;
    // The directions go counterclockwise. Their names are hours on a clock's face.
    static constexpr AttackDir directions[] = {_12, _10, _9, _7, _6, _5, _3, _1};
    // Translates a direction number into an AttackDir: 0 is _12 and 2 is _9. Numbers outside 0 to
    // 7, such as -1 or 8, count as _6.
    return GetAttackTiming(index, characterType, animNum,
                           nDir >= 0 && nDir < Directions ? directions[nDir] : AttackDir::_6);
}

float TextData_AttackTime::GetAttackTiming(int index, CharacterType characterType, int animNum, AttackDir Dir) const {
    constexpr float Usual = 0.5f, Least = 0.0001f;
    float timing = Usual;
    const bool isNpc = characterType == CharacterType::NPC;
    // PC and YOU share the players' table. Other types of characters skip the lookup and start
    // from 0.5.
    if (isNpc || characterType == CharacterType::PC || characterType == CharacterType::YOU) {
        const auto& table = isNpc ? m_dicTextData_AttackTime_NPC : m_dicTextData_AttackTime_PC;
        // Row 0 replaces only a missing row. If the model has a row without this animation, the
        // timing stays 0.5 and this is logged.
        const auto* row = table.Get(index, table.Get(AnyModel));
        const auto* animation = row ? row->Dic_AnimNum_Dir_Timing.Find(animNum) : nullptr;
        if (const float* known = animation ? animation->Find(Dir) : nullptr)
            timing = *known;
        else
            Log::Info("{}공격타이밍 오류 : {} / {} / {}", isNpc ? "NPC" : "PC", index, animNum, EnumName(Dir));
    }
    // Has to come before the offset is added, since infinity plus an offset would stay infinite.
    if (!std::isfinite(timing)) timing = Usual; // the fraction in the table was divided by 0
    timing += Game().gameOption->fAttackTimingValue;
    // An offset can push the timing to 0 or below: 0.3 with -0.4 gives -0.1, which becomes 0.0001.
    // There is no upper limit.
    return timing <= 0 ? Least : timing;
}

// Logs the NPCs and players that have no timing row. A row 0 covers every model, so with one the
// list is empty. The tables of NPCs, players and timings must have been read before.
void TextData_AttackTime::Editor_Check_PCInfo() const {
    auto list = [](const auto& bodies, const auto& timings) {
        std::string missing;
        for (const auto& [index, body] : bodies)
            if (!timings.Contains(index) && !timings.Contains(AnyModel)) missing += fmt::format("{} / ", index);
        Log::Info("{}", missing);
    };
    Log::Info("NPCInfo 에는 있으나 공격 속도 작성 안된 NPCIndex : ");
    list(TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New, m_dicTextData_AttackTime_NPC);
    Log::Info("PCInfo 에는 있으나 공격 속도 작성 안된 PCIndex : ");
    list(TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo, m_dicTextData_AttackTime_PC);
}
