#include "game/texts/PkGrades.h"

#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/Interface.h"

namespace {
constexpr int Grades = 8, Ordinary = 3;
struct KnownGrade {
    const char *NameKey, *Name;
    const char *EffectKey = nullptr, *Effect = nullptr;
};
constexpr KnownGrade grades[Grades] = {
    {"UIManager.HyulgaekGrade.7888.58", "특급 유협", "UIManager.GetPkGradeBuff.7936.63", "PVE 추가 피해 +5%"},
    {"UIManager.HyulgaekGrade.7889.56", "1급 유협", "UIManager.GetPkGradeBuff.7937.61", "PVE 추가 피해 +3%"},
    {"UIManager.HyulgaekGrade.7890.57", "2급 유협", "UIManager.GetPkGradeBuff.7938.62", "PVE 추가 피해 +1%"},
    {"UIManager.HyulgaekGrade.7891.49", "무림인"},
    {"UIManager.HyulgaekGrade.7892.60", "2급 혈객", "UIManager.GetPkGradeDeBuff.7947.65", "공격력, 방어력 -1%"},
    {"UIManager.HyulgaekGrade.7893.59", "1급 혈객", "UIManager.GetPkGradeDeBuff.7948.64", "공격력, 방어력 -3%"},
    {"UIManager.HyulgaekGrade.7894.61", "특급 혈객", "UIManager.GetPkGradeDeBuff.7949.66", "공격력, 방어력 -5%"},
    {"UIManager.HyulgaekGrade.7895.53", "광살자", "UIManager.GetPkGradeDeBuff.7950.58", "공격력, 방어력 -10%"}};
bool IsKnown(int grade) {
    return grade >= 0 && grade < Grades;
}
} // namespace

std::string PkGrades::HyulgaekGrade(int grade) {
    return IsKnown(grade) ? Words(grades[grade].NameKey, grades[grade].Name)
                          : Words("UIManager.HyulgaekGrade.7896.29", "일반");
}
std::string PkGrades::Effect(int grade) {
    return IsKnown(grade) && grades[grade].Effect ? Words(grades[grade].EffectKey, grades[grade].Effect) : "";
}
std::string PkGrades::GetBasePkGradeICon(int grade) {
    if (Effect(grade).empty()) return "";
    return grade < Ordinary ? "Icon_PK_buff" : "Icon_PK_debuff";
}
std::string PkGrades::InColour(int grade) {
    const int first = ToInt(enum_TextColor::PK_GRADE_SPECIAL_UHYUP);
    return TextColours::RichTextColor(IsKnown(grade) ? enum_TextColor{first + grade} : enum_TextColor::White,
                                      HyulgaekGrade(grade));
}
