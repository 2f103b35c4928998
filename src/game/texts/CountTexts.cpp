/*
 * Turns the game's numbers into the strings that windows show: fractions, percentages, levels,
 * ranks, sums and stages. Many functions are only names for one kind of number and pass it on to a
 * few shared builders: OutOfText for a part of a whole, InPercent, PartText and PercentText for
 * percentages, Amount and ShortAmount for sums. A change to a builder therefore reaches many
 * texts, while a change to a wrapper stays with its kind. Nothing is kept between calls, and only
 * LevelOfMonsterText looks at the player's own character.
 */
#include "game/texts/CountTexts.h"

#include "engine/TextTools.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

std::string ExpText(int64_t exp) {
    return Amount(exp);
}
std::string ExpText(int64_t now, int64_t needed) {
    return OutOfText(ExpText(now), ExpText(needed));
}
// Takes a share where 1 is the whole; the percent sign in the format multiplies it by 100.
static std::string InPercent(double part, Decimals decimals) {
    constexpr double Inexact = 1e-6;                          // what a double may lack: 0.29 * 100 is less than 29
    const double steps = 100 * std::pow(10.0, decimals.Most); // so many make up the whole
    // Cutting has to come before the formatting, which would round. With two decimals there are
    // 10,000 steps: 0.12345 becomes 1234 of them, thus 12.34%.
    if (decimals.IsCutOff) part = std::floor(part * steps + Inexact) / steps;
    return FormatNumber(part, "#,##0." + std::string(decimals.Most, decimals.All ? '0' : '#') + "%");
}
std::string ExpPartText(double part, Decimals decimals) {
    return InPercent(part, decimals);
}
std::string ProgressText(double part, Decimals decimals) {
    return InPercent(part, decimals);
}
// Adds decimals until a small chance no longer reads as 0. With 0.00002 and two decimals, the last
// place would hold 0.2, which is too little; with three it holds 2, so the text is 0.002%. A
// chance of exactly 0 gets no further decimals.
std::string ChanceText(double part, Decimals decimals) {
    constexpr int Finest = 7;                         // no table has smaller chances than billionths
    const double least = decimals.IsCutOff ? 1 : 0.5; // of the last place; what is less would be written as 0
    while (part > 0 && decimals.Most < Finest && part * 100 * std::pow(10.0, decimals.Most) < least) ++decimals.Most;
    return InPercent(part, decimals);
}
std::string ChanceInText(const std::string& text, std::string_view place, double part, Decimals decimals) {
    std::string number = ChanceText(part, decimals);
    // InPercent ends each number with a one-byte percent sign, so this removes just that; the
    // surrounding text brings its own if it needs one.
    number.pop_back(); // the sign
    return ReplaceAll(text, place, number);
}
std::string OutOfText(int64_t part, int64_t whole, OutOf form) {
    const bool isGrouped = form == OutOf::WideGrouped || form == OutOf::TightGrouped;
    const auto digits = [isGrouped](int64_t number) { return isGrouped ? Amount(number) : std::to_string(number); };
    // The digits are grouped or not by now; the overload for strings only looks at the form for
    // the blanks around the slash.
    return OutOfText(digits(part), digits(whole), form);
}
std::string OutOfText(const std::string& part, const std::string& whole, OutOf form) {
    switch (form) {
    case OutOf::Tight:
    case OutOf::TightGrouped: return part + "/" + whole;
    case OutOf::OneBlank: return part + "/ " + whole;
    // Wide and WideGrouped both end here.
    default: return part + " / " + whole;
    }
}
std::string GoalCountText(int64_t now, int64_t all, OutOf form) {
    return OutOfText(now, all, form);
}
// Starts with a blank so that it can follow a name directly: 3 of 10 gives " ( 3 / 10 )".
std::string GoalCountText(int64_t now, int64_t all) {
    return " ( " + GoalCountText(now, all, OutOf::Wide) + " )";
}
std::string CountText(int64_t now, int64_t all) {
    return "(" + GoalCountText(now, all, OutOf::TightGrouped) + ")";
}
std::string CountText(const std::string& name, int64_t now, int64_t all) {
    return name + " " + CountText(now, all);
}
std::string PlacesText(int64_t taken, int64_t places, OutOf form) {
    return OutOfText(taken, places, form);
}
std::string TimesLeftText(int64_t left, int64_t ofAll, OutOf form) {
    return OutOfText(left, ofAll, form);
}
std::string TimesLeftText(int64_t left, int64_t ofAll, const std::string& text) {
    return FormatText(text, left, ofAll);
}
std::string TimesLeftText(int64_t left) {
    return std::to_string(left);
}
std::string PiecesText(int64_t count, const std::string& unit) {
    return PiecesInText(count) + Words(unit);
}
std::string PiecesText(const std::string& name, int64_t count) {
    return name + " " + PiecesText(count);
}
std::string PiecesInText(int64_t count) {
    return Amount(count);
}
std::string HeldPiecesText(int64_t held) {
    return ReplaceAll(Words("SYSTEM.BASIC.CUR.COUNT.NUM"), "<NUM>", PiecesInText(held));
}
std::string PeopleText(int64_t count, const std::string& unit) {
    return PeopleText(count) + Words(unit);
}
std::string PeopleText(int64_t count) {
    return Amount(count);
}
// Nothing spare, or a negative number, leaves the text empty instead of showing a 0.
std::string SpareText(int64_t spare) {
    return spare > 0 ? ReplaceAll(Words("UI.BASIC.SPARE"), "#", Amount(spare)) : "";
}
std::string LevelText(int64_t level, LevelForm form) {
    switch (form) {
    case LevelForm::Spaced: return fmt::format("Lv. {}", level);
    // Fills up to two digits but never shortens: 5 gives Lv.05, and 100 gives Lv.100.
    case LevelForm::TwoDigits: return fmt::format("Lv.{:02}", level);
    case LevelForm::Short: return fmt::format("Lv{}", level);
    default: return fmt::format("Lv.{}", level);
    }
}
std::string NeededLevelText(int64_t level) {
    return LevelOfPlayerText(level, PlayerLevel::Named);
}
// Level 0 means that no level is needed, and the line then says so in place of a number.
std::string NeededLevelLine(int64_t level) {
    return ReplaceAll(Words("SYSTEM.NEED_LEVEL"), "<LEVEL>", level == 0 ? NoneText : NeededLevelText(level));
}
std::string OpensAtText(int level, LockOn what) {
    // Bare digits, because the words around them differ by feature: they follow the number for
    // tablets and precede it for relics and fortune. Everything else shows the usual form with Lv.
    const std::string number = NeededLevelText(level);
    switch (what) {
    case LockOn::Tablets: return number + GameMain::GetAutoTranslate("MapaeRegistIcon.LevelCheck.212.50");
    case LockOn::Relics: return GameMain::GetAutoTranslate("UICon_Relics.ClickInnerTab.313.28") + number;
    case LockOn::Fortune: return Words("UI.FORTUNE.LIMIT_LEVEL") + number;
    default: return LevelOfPlayerText(level);
    }
}
std::string LevelOfMonsterText(int level, MonsterLevel stands) {
    if (stands == MonsterLevel::InBook) return std::to_string(level);
    const Ref<PC> own = OwnCharacter();
    // Without a character of his own the level counts as reached, which also keeps the null
    // reference from being read. An equal level is enough.
    return TextColours::NeedText(LevelText(level), !own || own->level >= level);
}
std::string LevelOfPlayerText(int64_t level, PlayerLevel stands) {
    return stands == PlayerLevel::Alone ? LevelText(level) : std::to_string(level);
}
std::string LevelOfPlaceText(int level, PlaceLevel stands) {
    return stands == PlaceLevel::Alone ? LevelOfPlayerText(level) : NeededLevelText(level);
}
// By default a step of 0 shows nothing; callers that want to see +0 ask for it with AtZero::Plus0.
std::string PlusText(int64_t step, AtZero zero) {
    return step > 0 || zero == AtZero::Plus0 ? fmt::format("+{}", step) : "";
}
std::string PlusText(int64_t step, const std::string& name, AtZero zero) {
    const std::string plus = PlusText(step, zero);
    // Without a plus, the name stands alone, with no blank before it.
    return plus.empty() ? name : plus + " " + name;
}
std::string WidePlusText(int64_t step) {
    return fmt::format("+ {}", step);
}
std::string StepInText(int64_t step) {
    return std::to_string(step);
}
std::string PlusInPackage(int64_t step, const std::string& name) {
    return step == 0 ? name : fmt::format("{}+ {}", step, name);
}
std::string LengthText(const std::string& typed, int most) {
    // Counts UTF-16 units and not bytes: a Korean syllable is 1 here, though it takes three bytes
    // in UTF-8. Exactly the most allowed still fits.
    const int length = Utf16Length(typed);
    // Only the typed length is coloured, so the parts are joined as strings.
    return OutOfText(TextColours::NeedText(std::to_string(length), length <= most), std::to_string(most), OutOf::Tight);
}
std::string LifeText(int64_t now, int64_t most) {
    return OutOfText(now, most, OutOf::WideGrouped);
}
std::string LifePartText(float part, int decimals) {
    return PartText(part, decimals);
}
std::string WeightText(float part, WeightIn window) {
    // PartText multiplies by 100 through its format, whereas PercentText expects a number that is
    // already in percent.
    return window == WeightIn::OlderWindow ? PartText(part) : PercentText(part * 100, DEFINE::NumberFormat);
}
std::string ItemWeightText(int64_t weight) {
    return std::to_string(weight);
}
std::string ScoreText(const NumberValue& score) {
    return Amount(score);
}
std::string ScoreText(const NumberValue& score, const std::string& unit) {
    return ScoreText(score) + Words(unit);
}
std::string ShareOfHarmText(const NumberValue& percent) {
    return PercentText(percent, "F1");
}
// A negative rest is shown as 0.
std::string UnspentPointsText(int64_t points) {
    return Amount(std::max<int64_t>(points, 0));
}
std::string CombatPowerText(int64_t power) {
    return Amount(power);
}
std::string PowerOfPlaceText(int64_t power) {
    return CombatPowerText(power);
}
std::string MoneyText(int64_t sum, enum_CostType /*currency*/) { // all currencies look the same
    return Amount(sum);
}
std::string MoneyText(const std::string& currency, const std::string& sum) {
    return currency + " " + sum;
}
std::string CountInCorner(int64_t count, CornerOf icon) {
    // A piece shows its count even at 0; the other icons leave the corner empty from 0 down.
    if (icon == CornerOf::Piece) return std::to_string(count);
    if (count <= 0) return "";
    return icon == CornerOf::OlderIcon ? std::to_string(count) : ShortAmount(count);
}
std::string MoneyInCorner(int64_t sum, MoneyDigits digits) {
    constexpr int64_t TenThousand = 10'000, HundredMillion = 100'000'000;
    if (digits == MoneyDigits::All) return Amount(sum);
    if (digits == MoneyDigits::Whole) return ShortAmount(sum);
    // Short sums are cut, not rounded: 9,999 stays 9999, 25,000 becomes 2 with the word for ten
    // thousand, and 250,000,000 becomes 2 with the word for a hundred million.
    if (sum < TenThousand) return std::to_string(sum);
    if (sum >= HundredMillion) return std::to_string(sum / HundredMillion) + Words("UI.ItemIcon.New.Hundred.Million");
    return std::to_string(sum / TenThousand) + Words("UI.ItemIcon.New.Ten.Thousand");
}
std::string PotionCountText(int64_t held) {
    return Amount(held);
}
std::string PlaceText(int64_t rank, PlaceAs as) {
    const std::string number = Amount(rank);
    return as == PlaceAs::Number ? number : ReplaceAll(Words("UI.CASTLE_RANKING.MY_RANKING"), "<RANKING>", number);
}
std::string PlacesOfReward(int first, int last) {
    const std::string best = PlaceText(first, PlaceAs::Number);
    return first == last ? best : best + " - " + PlaceText(last, PlaceAs::Number);
}
std::string PlacesInWords(int first, int last) {
    // A last place of 0 means that the range has no lower end, so this is asked before the two are
    // compared.
    if (last == 0) return ReplaceAll(Words("UI.RANKING.AND_BELOW"), "<PLACE>", PlaceText(first));
    // In a range only the second place gets the words around it; the first is a bare number.
    return first == last ? PlaceText(first) : FromToText(PlaceText(first, PlaceAs::Number), PlaceText(last));
}
std::string MetresText(const NumberValue& tiles, int decimals) {
    return FormatNumber(tiles, fmt::format("N{}", decimals)) + "m";
}
std::string SizeText(float megabytes) {
    return SizeInText(megabytes) + "MB";
}
std::string SizeInText(float megabytes) {
    return fmt::format("{:.1f}", megabytes);
}
std::string DamageAmount(const NumberValue& damage, DamageAt place) {
    return place == DamageAt::Head ? ShortestText(damage) : Amount(damage);
}
std::string ChosenText(int64_t number) {
    return std::to_string(number);
}
// Presets count from 0 in the code and from 1 on the screen.
std::string PresetText(int preset) {
    return std::to_string(preset + 1);
}
std::string PresetName(int preset) {
    return Words("SYSTEM.BASIC.Equipment") + " " + PresetText(preset);
}
std::string FloorText(int64_t floor, const std::string& unit) {
    return FloorInText(floor) + Words(unit);
}
std::string FloorInText(int64_t floor) {
    return std::to_string(floor);
}
std::string TimesOver(int64_t count, const std::string& sign) {
    return sign + std::to_string(count);
}
std::string StageText(int64_t stage, const std::string& unit) {
    return std::to_string(stage) + (unit.empty() ? "" : Words(unit));
}
std::string AwakeningText(int64_t step, AwakeningBeside beside) {
    return beside == AwakeningBeside::Stats ? WidePlusText(step) : StageText(step);
}
std::string SoulFireStageText(int64_t stage, const std::string& unit) {
    return StageText(stage, unit);
}
std::string MeditationStageText(int64_t stage) {
    return StageText(stage);
}
std::string PassStageText(int64_t stage, const std::string& unit) {
    return StageText(stage, unit);
}
std::string PageText(int64_t page, int64_t last) {
    return OutOfText(page, last);
}
// The page counts from 0 here, unlike in PageText, which writes its number as it stands.
std::string PageNumberText(int page) {
    return std::to_string(page + 1);
}
std::string DaysInRowText(int64_t days) {
    return std::to_string(days);
}
std::string PercentText(double percent) {
    return PercentText(percent, "#,##0.##");
}
std::string PercentText(const NumberValue& percent, std::string_view format) {
    return FormatNumber(percent, format) + "%";
}
std::string TaxText(int64_t percent) {
    return PercentText(static_cast<double>(percent));
}
std::string TaxInText(int64_t percent) {
    return std::to_string(percent);
}
// Takes a share, not a percentage: the P format multiplies by 100 itself, so 0.5 reads as 50
// percent.
std::string PartText(const NumberValue& part, int decimals) {
    return FormatNumber(part, fmt::format("P{}", decimals));
}
std::string ShortAmount(int64_t amount, ShortFor what) {
    struct Unit {
        int64_t Size;
        const char* Word;
        bool IsForAll = true; // otherwise only for soul fires
    };
    // Largest first, since the loop takes the first unit that fits. 12,000,000 is 1 of the middle
    // unit for soul fires, but 1,200 of the smallest for others.
    static constexpr Unit units[]{{100'000'000, "ItemIcon_New.SetUporCnt.1837.72"},
                                  {10'000'000, "BaseScreenUI.UpdateSoulFire.5112.110", false},
                                  {10'000, "ItemIcon_New.SetUporCnt.1842.68"}};
    // For others exactly 10,000 is still written out, while soul fires already shorten it to 1 and
    // the unit.
    if (what == ShortFor::Others && amount <= 10'000) return Amount(amount);
    for (const auto& [size, word, isForAll] : units)
        if (amount >= size && (isForAll || what == ShortFor::SoulFires))
            return Amount(amount / size) + GameMain::GetAutoTranslate(word);
    // Reached only by amounts below 10,000 that aren't for Others.
    return Amount(amount);
}
std::string BountyText(int64_t coins) {
    constexpr double Unit = 10'000;
    // Divided as a double, so that a part of the unit isn't lost before Amount formats it.
    return Amount(static_cast<double>(coins) / Unit) + Words("UI.BASIC.10000");
}
std::string NamedText(const std::string& name, const std::string& value) {
    return name + " : " + value;
}
std::string BeforeAndAfter(const std::string& before, const std::string& after) {
    // An unchanged or missing new value leaves just the old one, and a missing old value just the
    // new one; the sign between them needs both.
    if (before == after || after.empty()) return before;
    return before.empty() ? after : before + Becomes + after;
}
std::string WithoutEmptyDecimals(std::string text) {
    constexpr std::string_view Empty = ".00";
    for (size_t at = text.find(Empty); at != text.npos; at = text.find(Empty, at + 1)) {
        const size_t after = at + Empty.size();
        // A digit behind the zeros means that they belong to a longer fraction: 3.00% becomes 3%,
        // but 1.005 stays.
        if (after == text.size() || text[after] < '0' || text[after] > '9') text.erase(at, Empty.size());
    }
    return text;
}
