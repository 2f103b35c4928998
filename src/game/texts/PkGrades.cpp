/*
 * Turns the number of a grade into its name, colour, effect and icon, all from one row of a table
 * that FindGrade picks. A number outside the table is no error: it gets a name of its own, white
 * as its colour, and neither effect nor icon. The time left of a fight is separate and comes from
 * the game's state and clock.
 */
#include "game/texts/PkGrades.h"

#include "engine/Clock.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Interface.h"

namespace {
struct KnownGrade {
    const char* NameKey;
    enum_TextColor Colour;
    // Null for a grade without an effect, which then has no icon either.
    const char* EffectKey = nullptr;
};
const KnownGrade* FindGrade(int grade) { // null if there is no such FightGrade
    using enum enum_TextColor;
    // The position of a row is its grade, so the rows must keep the order of FightGrade. If Count
    // grew without a new row, this would still compile, but the last NameKey would be null.
    static constexpr KnownGrade grades[FightGrade::Count] = {
        {"UIManager.HyulgaekGrade.7888.58", PK_GRADE_SPECIAL_UHYUP, "UIManager.GetPkGradeBuff.7936.63"},
        {"UIManager.HyulgaekGrade.7889.56", PK_GRADE_FIRST_UHYUP, "UIManager.GetPkGradeBuff.7937.61"},
        {"UIManager.HyulgaekGrade.7890.57", PK_GRADE_SECOND_UHYUP, "UIManager.GetPkGradeBuff.7938.62"},
        {"UIManager.HyulgaekGrade.7891.49", PK_GRADE_NONE},
        {"UIManager.HyulgaekGrade.7892.60", PK_GRADE_SECOND_HYULGAEK, "UIManager.GetPkGradeDeBuff.7947.65"},
        {"UIManager.HyulgaekGrade.7893.59", PK_GRADE_FIRST_HYULGAEK, "UIManager.GetPkGradeDeBuff.7948.64"},
        {"UIManager.HyulgaekGrade.7894.61", PK_GRADE_SPECIAL_HYULGAEK, "UIManager.GetPkGradeDeBuff.7949.66"},
        {"UIManager.HyulgaekGrade.7895.53", PK_GRADE_KWANGSAL, "UIManager.GetPkGradeDeBuff.7950.58"}};
    // Points into the static table, so it stays valid and nobody has to free it.
    return grade >= 0 && grade < FightGrade::Count ? &grades[grade] : nullptr;
}
enum_TextColor ColourFor(int grade) {
    const KnownGrade* known = FindGrade(grade);
    return known ? known->Colour : enum_TextColor::White;
}
} // namespace

std::string PkGrades::HyulgaekGrade(int grade) {
    const KnownGrade* known = FindGrade(grade);
    return Words(known ? known->NameKey : "UIManager.HyulgaekGrade.7896.29");
}
std::string PkGrades::InColour(int grade) {
    return TextColours::RichTextColor(ColourFor(grade), HyulgaekGrade(grade));
}
Color PkGrades::ColourOf(int grade) {
    return TextColours::GetColorByHexadecimal(TextColours::Get_enum_TextColor(ColourFor(grade)));
}
std::string PkGrades::Effect(int grade) {
    const KnownGrade* known = FindGrade(grade);
    return known && known->EffectKey ? Words(known->EffectKey) : "";
}
std::string PkGrades::GetBasePkGradeICon(int grade) {
    // Unknown grades and those without an effect leave here, so the comparison below just divides
    // the rest into good and bad.
    if (Effect(grade).empty()) return "";
    return grade < FightGrade::Ordinary ? "Icon_PK_buff" : "Icon_PK_debuff";
}
std::string PkGrades::FightTimeLeft() {
    // Both times must be of the same clock. Rounding up keeps the last moments from reading as 0:
    // 44.2 becomes 45, and 0.3 becomes 1.
    const float left = Game().PKrefreshTime - Clock::GameTime();
    return " (" + TimeLeftText(std::ceil(left), TimeForm::InWordsLeft) + ")";
}
