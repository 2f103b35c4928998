// The texts of windows in the player's language, and numbers for them.
//
//     Text_Title->SetText(Words("UI.MAIL.TITLE"));
//     ToastWords("SYSTEM.ERROR.Wait.1");                 a short message
//
// The texts themselves are only in content/texts/ko. Most keys are names. The key of an older text is the place in the
// code that first used it ("PartyUIContainer.Open.84.37"); code.csv has these texts, sorted by class.
#pragma once

#include "engine/Containers.h"
#include "engine/Numbers.h"

#include <limits>

// Stands in all windows where there is no value: no owner, no place in a ranking, no price, no change.
inline constexpr const char* NoneText = "-";

std::string Words(const std::string& key);
std::string Amount(const NumberValue& amount); // 12,345: with separators
std::string SignedAmount(int64_t change);      // "+12,345", "-5", "0"
std::string ArrowAmount(int64_t change);       // "▲12,345", "▼5", "-"
// Before whatever has risen or fallen, in all windows: "▲" or "▼"; rankings have thin ones: "↑", "↓", and the combat
// power on the main screen small ones: "▴", "▾". Its colour: TextColours::OfChange.
enum class ArrowIn { Windows, Rankings, CombatPower };
const char* ChangeArrow(int64_t change, ArrowIn place = ArrowIn::Windows);
// "1,200": the value of a stat without its sign, in all windows; Plain: "1200", in the lines of StatFuntion and where
// somebody's own points and the range of a value stand. The functions below add a sign, a unit and a name.
enum class StatDigits { Grouped, Plain };
std::string StatNumber(int64_t value, StatDigits digits = StatDigits::Grouped);
std::string StatLine(const std::string& name, const std::string& value); // "공격속도 + 3%": both in one line
std::string StatSign(int64_t change = 1); // "+ " or "- ", as all texts have it before the value of a stat
// The value behind a stat's name: "+ 12%", "- 5".
std::string StatAmount(int64_t change, std::string_view unit = "");
// The same without the blank, for the columns of some windows: "+12%", "-5".
std::string StatInColumn(int64_t change, std::string_view unit = "");
// "짚신, 환도": names, stats and the like one after the other, in all windows and messages. If there are more than
// `most`, the text ends with " …", and that of ListWithRest tells how many are left: "짚신, 환도 외 2가지".
std::string ListText(const List<std::string>& parts, int most = std::numeric_limits<int>::max());
std::string ListWithRest(const List<std::string>& parts, int most);
// Between two facts in one line, in all windows: "요괴 · 달빛 숲"
inline constexpr const char* BetweenFacts = " · ";
inline constexpr const char* BetweenLongFacts = "  ·  "; // the same where each fact is a longer text
// "1 ~ 5": from one value to another, in all windows: levels, points, dates, hours; "~ 5" if the first one is empty.
// gap: what follows the sign, such as a new line
std::string FromToText(const std::string& from, const std::string& to, std::string_view gap = " ");
// A range behind a stat's name: "+ 1% ~ 5%".
std::string StatRange(int64_t least, int64_t most, std::string_view unit = "");

// A short message, in red; in green if isGood.
void ToastWords(const std::string& key, bool isGood = false);
// The same for a press that can't count yet, since an attempt, an automatic run or a request is still under way.
void ToastUnderWay(const std::string& key);
// Whether what a player has typed may not be used, because of a prohibited word. Then a short message says so. isName:
// it is a new name, which has rules of its own.
bool ToastIfForbidden(const std::string& typed, bool isName = false, const char* key = "UI.Mail.System.ForbiddenWord");
