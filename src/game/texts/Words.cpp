/*
 * Builds the texts that windows show, from translation keys, numbers and lists of names, and
 * passes short messages to GameScreen. The larger functions are put together from the smaller
 * ones: StatRange needs StatAmount, which takes its sign from StatSign and its digits from
 * StatNumber. No function here keeps state of its own.
 */
#include "game/texts/Words.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"

std::string Words(const std::string& key) {
    return GameMain::GetTranslationFile(key);
}

std::string Amount(const NumberValue& amount) {
    return FormatNumber(amount, "#,##0");
}
std::string SignedAmount(int64_t change) {
    // Only the plus is added here; the minus of a negative number comes with the formatted number.
    return (change > 0 ? "+" : "") + Amount(change);
}
std::string ArrowAmount(int64_t change) {
    // Zero is caught first, since ChangeArrow would give it the arrow for a fall. The arrow
    // already tells the direction, so the number goes without its minus.
    return change == 0 ? NoneText : ChangeArrow(change) + Amount(std::abs(change));
}
const char* ChangeArrow(int64_t change, ArrowIn place) {
    if (place == ArrowIn::Rankings) return change > 0 ? "↑" : "↓";
    if (place == ArrowIn::CombatPower) return change > 0 ? "▴" : "▾";
    return change > 0 ? "▲" : "▼";
}
std::string StatNumber(int64_t value, StatDigits digits) {
    return digits == StatDigits::Plain ? std::to_string(value) : Amount(value);
}
std::string StatLine(const std::string& name, const std::string& value) {
    return name + " " + value;
}
std::string StatSign(int64_t change) {
    return change < 0 ? "- " : "+ ";
}
std::string StatAmount(int64_t change, std::string_view unit) {
    return fmt::format("{}{}{}", StatSign(change), StatNumber(std::abs(change)), unit);
}
std::string StatInColumn(int64_t change, std::string_view unit) {
    // Unlike in StatAmount, zero gets no sign: "0%" here, "+ 0%" there.
    return (change > 0 ? "+" : "") + StatNumber(change).append(unit);
}
static std::string FirstParts(List<std::string> parts, int most) {
    while (parts.Count() > most) parts.RemoveAt(parts.Count() - 1);
    return Join(parts, ", ");
}
std::string ListText(const List<std::string>& parts, int most) {
    return FirstParts(parts, most) + (parts.Count() > most ? " …" : "");
}
std::string ListWithRest(const List<std::string>& parts, int most) {
    const std::string first = FirstParts(parts, most);
    if (parts.Count() <= most) return first;
    // With five parts and most = 2, <NAMES> becomes the first two, joined by a comma, and <COUNT>
    // becomes 3.
    return GameMain::GetTranslationFile("UI.SCREEN.NEW.MORE", {"<NAMES>", "<COUNT>"},
                                        {first, std::to_string(parts.Count() - most)});
}
std::string FromToText(const std::string& from, const std::string& to, std::string_view gap) {
    return fmt::format("{}~{}{}", from.empty() ? "" : from + " ", gap, to);
}
std::string StatRange(int64_t least, int64_t most, std::string_view unit) {
    // Only the lower end has a sign, but the unit stands behind both numbers.
    return FromToText(StatAmount(least, unit), StatNumber(most).append(unit));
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
