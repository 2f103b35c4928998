#include "game/texts/Words.h"

#include "game/GameMain.h"
#include "game/GameScreen.h"

std::string Words(const std::string& key) {
    return GameMain::GetTranslationFile(key);
}

std::string Amount(const NumberValue& amount) {
    return FormatNumber(amount, "#,##0");
}
std::string SignedAmount(int64_t change) {
    return (change > 0 ? "+" : "") + Amount(change);
}
std::string ArrowAmount(int64_t change) {
    return change == 0 ? NoneText : ChangeArrow(change) + Amount(std::abs(change));
}
const char* ChangeArrow(int64_t change, ArrowIn place) {
    if (place == ArrowIn::Rankings) return change > 0 ? "↑" : "↓";
    if (place == ArrowIn::CombatPower) return change > 0 ? "▴" : "▾";
    return change > 0 ? "▲" : "▼";
}
std::string StatSign(int64_t change) {
    return change < 0 ? "- " : "+ ";
}
std::string StatAmount(int64_t change, std::string_view unit) {
    return fmt::format("{}{}{}", StatSign(change), Amount(std::abs(change)), unit);
}
std::string StatInColumn(int64_t change, std::string_view unit) {
    return SignedAmount(change).append(unit);
}
std::string StatRange(int64_t least, int64_t most, std::string_view unit) {
    return fmt::format("{} ~ {}{}", StatAmount(least, unit), Amount(most), unit);
}

void ToastWords(const std::string& key, bool isGood) {
    GameScreen::Toast(Words(key), isGood);
}
void ToastUnderWay(const std::string& key) {
    ToastWords(key);
}
bool ToastIfForbidden(const std::string& typed, bool isName, const char* key) {
    const bool isForbidden = GameMain::CheckProhibitWords(typed, isName);
    if (isForbidden) ToastWords(key);
    return isForbidden;
}
