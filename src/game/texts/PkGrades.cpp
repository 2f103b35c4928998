#include "game/texts/PkGrades.h"

#include "engine/Clock.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Interface.h"

namespace {
struct KnownGrade {
    const char *NameKey, *EffectKey = nullptr;
};
constexpr KnownGrade grades[FightGrade::Count] = {
    {"UIManager.HyulgaekGrade.7888.58", "UIManager.GetPkGradeBuff.7936.63"},
    {"UIManager.HyulgaekGrade.7889.56", "UIManager.GetPkGradeBuff.7937.61"},
    {"UIManager.HyulgaekGrade.7890.57", "UIManager.GetPkGradeBuff.7938.62"},
    {"UIManager.HyulgaekGrade.7891.49"},
    {"UIManager.HyulgaekGrade.7892.60", "UIManager.GetPkGradeDeBuff.7947.65"},
    {"UIManager.HyulgaekGrade.7893.59", "UIManager.GetPkGradeDeBuff.7948.64"},
    {"UIManager.HyulgaekGrade.7894.61", "UIManager.GetPkGradeDeBuff.7949.66"},
    {"UIManager.HyulgaekGrade.7895.53", "UIManager.GetPkGradeDeBuff.7950.58"}};
bool IsKnown(int grade) {
    return grade >= 0 && grade < FightGrade::Count;
}
} // namespace

std::string PkGrades::HyulgaekGrade(int grade) {
    return IsKnown(grade) ? Words(grades[grade].NameKey) : Words("UIManager.HyulgaekGrade.7896.29");
}
static enum_TextColor ColourFor(int grade) {
    const int first = ToInt(enum_TextColor::PK_GRADE_SPECIAL_UHYUP);
    return IsKnown(grade) ? enum_TextColor{first + grade} : enum_TextColor::White;
}
std::string PkGrades::InColour(int grade) {
    return TextColours::RichTextColor(ColourFor(grade), HyulgaekGrade(grade));
}
Color PkGrades::ColourOf(int grade) {
    return TextColours::GetColorByHexadecimal(TextColours::Get_enum_TextColor(ColourFor(grade)));
}
std::string PkGrades::Effect(int grade) {
    return IsKnown(grade) && grades[grade].EffectKey ? Words(grades[grade].EffectKey) : "";
}
std::string PkGrades::GetBasePkGradeICon(int grade) {
    if (Effect(grade).empty()) return "";
    return grade < FightGrade::Ordinary ? "Icon_PK_buff" : "Icon_PK_debuff";
}
std::string PkGrades::FightTimeLeft() {
    const float left = Game().PKrefreshTime - Clock::GameTime();
    return " (" + TimeLeftText(std::ceil(left), TimeForm::InWordsLeft) + ")";
}
