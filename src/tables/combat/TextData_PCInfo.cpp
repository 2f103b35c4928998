/*
 * Reads the models of player characters and tells the grade within a model's grade. The grade
 * comes from the model's number by calculation, and the table serves there just to check that the
 * number exists.
 */
#include "tables/combat/TextData_PCInfo.h"

#include "protocol/BodyOfJob.h"
#include "tables/TableReader.h"

TextData_PCInfo& TextDataHolder::GetTextData_PCInfo() {
    return Held<TextData_PCInfo>();
}
static const TableResource pcInfo("Harvolen_PCInfo", TextDataHolder::GetTextData_PCInfo,
                                  &TextData_PCInfo::ReadTextData);

namespace {
// The table has no column for this.
enum_TransGrade_Sub SubGradeOf(int index) {
    using enum enum_TransGrade_Sub;
    // The results of WayOfBody and CallingOfBody are positions in these arrays, so the order of
    // the entries must follow their numbering. Way 1 gives 천신장 and way 2 gives 귀신장. Entry 0 of
    // ways only fills the place, because way 0 goes by the calling.
    constexpr enum_TransGrade_Sub callings[]{무기, 기인_호, 기인_패, 기인_강, 기인_환}, ways[]{무기, 천신장, 귀신장};
    const int way = WayOfBody(index);
    return way != 0 ? ways[way] : callings[CallingOfBody(index)];
}

// The position in the cell is the number of the attack animation. With eight skills, entries 8 and
// 9 keep their 0 and show no effect, which is logged. More than ten would write past the array, so
// that throws before anything is written.
void ReadAttackEffects(_TextData_PCInfo& model, const Cell& cell) {
    const CellParts skills = cell.Split();
    auto& effects = model.Arr_int_SkillIndex_For_Eff;
    const int count = static_cast<int>(effects.size());
    if (skills.Count() > count) throw std::out_of_range("More attack effects than attack animations");
    if (skills.Count() < count) Log::Error("평타 이펙트 개수 부족  iIndex{}", model.iPC_Index);
    for (int i = 0; i < skills.Count(); ++i) effects[i] = skills[i].Int();
}
} // namespace

enum_TransGrade_Sub TextData_PCInfo::GetTransGrade_From_PcGrade(int PcIndex) {
    // Without this test, a number that no model has would still be given a grade.
    if (m_dicTextData_PCInfo.Contains(PcIndex)) return SubGradeOf(PcIndex);
    Log::Error("TextData_PCInfo - GetTransGrade_From_PcGrade - Pc인포에 없는 인덱스 요청{}", PcIndex);
    return enum_TransGrade_Sub::Null;
}

bool TextData_PCInfo::ReadTextData(std::string_view text) {
    m_dicTextData_PCInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Sex = 2, Job, AttackSounds = 9, Critical, Skills = 20 };
        auto* model = NewRow<_TextData_PCInfo>();
        row.Read(0, model->iPC_Index, model->PC_Grade);
        // Any value but 1 counts as a woman.
        model->PC_Sex = row[Sex].Int() == 1 ? PCSex::Man : PCSex::Woman;
        row.Read(Job, model->PC_Job, model->strPC_InfoFile, model->strPC_Spine, model->strPC_BgImage,
                 model->strPC_BgColorCode, model->strPC_BgEffPrefab);
        // The sounds are numbered from 0 in the order of the cell.
        int animation = 0;
        for (Cell sound : row[AttackSounds].Split()) model->dic_AttackSound.Add(animation++, std::string(sound.Text()));
        row.Read(Critical, model->strCriticalAttackSound, model->strSkillSound, model->strHitSound, model->strDieSound,
                 model->strFlySound, model->strRunSound, model->strWalkSound);
        // The table writes 0 for no hit sound, which becomes an empty name here.
        if (model->strHitSound == "0") model->strHitSound.clear();

        // This can throw, and it comes before Add so that such a model isn't filed.
        ReadAttackEffects(*model, row[Skills]);
        m_dicTextData_PCInfo.Add(model->iPC_Index, model);
    });
}
