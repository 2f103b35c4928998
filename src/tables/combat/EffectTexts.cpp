#include "tables/combat/EffectTexts.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "game/Localization.h"
#include "game/texts/CountTexts.h"
#include "protocol/enums/Combat.h"
#include "tables/TableReader.h"

static int Precedence(char operation) {
    switch (operation) {
    case '+':
    case '-':
    case '<': return 1;
    case '*':
    case '/': return 2;
    default: return 0;
    }
}

// Calculates in doubles, because a float has only 24 exact bits, and packed values need more.
static double Apply(char operation, double left, double right) {
    switch (operation) {
    case '+': return left + right;
    case '-': return left - right;
    case '*': return left * right;
    case '/': return left / right;
    case '<': return ShiftLeft(TruncateToInt<int>(left), TruncateToInt<int>(right));
    default: return 0; // a parenthesis that was never closed
    }
}

namespace {
// Calculates while the formula is read. An operation waits until none that binds more strongly can follow, and all
// before an open parenthesis wait until it is closed.
class Reckoning {
public:
    void Take(std::string_view token) {
        const char sign = token.size() == 1 ? token[0] : 0;
        if (sign == '(')
            waiting.push_back(sign);
        else if (sign == ')')
            Close();
        else if (Precedence(sign) > 0)
            Await(sign);
        else
            numbers.push_back(ParseNumberOr(token, 1.0));
    }
    std::optional<double> Result() { // nothing if the formula is wrong
        while (!waiting.empty()) ApplyLast();
        return isSound && !numbers.empty() ? std::optional(numbers.back()) : std::nullopt;
    }

private:
    void Await(char operation) {
        while (!waiting.empty() && Precedence(waiting.back()) >= Precedence(operation)) ApplyLast();
        waiting.push_back(operation);
    }
    void Close() {
        while (!waiting.empty() && waiting.back() != '(') ApplyLast();
        if (waiting.empty())
            isSound = false;
        else
            waiting.pop_back();
    }
    void ApplyLast() {
        const char operation = waiting.back();
        waiting.pop_back();
        if (numbers.size() < 2) {
            isSound = false;
            return;
        }
        const double right = numbers.back();
        numbers.pop_back();
        numbers.back() = Apply(operation, numbers.back(), right);
    }

    std::vector<double> numbers;
    std::vector<char> waiting; // operations that wait
    bool isSound = true;
};
} // namespace

double EvaluateFormula(std::string_view formula) {
    Reckoning reckoning;
    for (Cell token : Cell(formula).Split('|')) reckoning.Take(token.Text());
    const std::optional<double> result = reckoning.Result();
    if (!result) Log::Error("The formula {} doesn't add up", formula);
    return result.value_or(0);
}

namespace {
// By what the value of a formula is divided to be shown. Kinds without a row are shown as they are.
struct EffectUnit {
    Skill_Option_Harvolen Kind;
    double OfSkills, OfBuffs, OfBuffsBesides;
};
constexpr EffectUnit effectUnits[]{{Skill_Option_Harvolen::ATTACK_CONTINUOUS, 10000, 10000, 1},
                                   {EffectKind::HurtsOtherMonsters, 10000, 10000, 10000},
                                   {EffectKind::MoreExperience, 100, 100, 100},
                                   {EffectKind::MoreCoins, 100, 100, 100},
                                   {EffectKind::DropChance, 1, 100, 100},
                                   // No skill or buff has these so far.
                                   {Skill_Option_Harvolen{66}, 100, 100, 100},
                                   {Skill_Option_Harvolen{96}, 10000, 10000, 10000}};
} // namespace

double ShownValue(Skill_Option_Harvolen kind, double value, EffectOwner owner) {
    const auto* unit = std::ranges::find(effectUnits, kind, &EffectUnit::Kind);
    if (unit == std::end(effectUnits)) return value;
    switch (owner) {
    case EffectOwner::Skill: return value / unit->OfSkills;
    case EffectOwner::Buff: return value / unit->OfBuffs;
    case EffectOwner::BuffBesides: return value / unit->OfBuffsBesides;
    }
    return value;
}

static std::string TextOfKind(Skill_Option_Harvolen kind) {
    return Localization::Translate(fmt::format("UI.Buff.Tap.Effect.{}", ToInt(kind)));
}
// The places that a text can have for the value, and how it is written there.
static constexpr std::pair<std::string_view, const char*> valuePlaces[]{{"%d", "N2"}, {"%f", "P2"}};

std::string EffectText(Skill_Option_Harvolen kind, double value) {
    return EffectText(kind, value, value);
}
std::string EffectText(Skill_Option_Harvolen kind, double before, double value) {
    std::string text = TextOfKind(kind);
    for (const auto& [place, format] : valuePlaces)
        if (Contains(text, place))
            text = ReplaceAll(text, place, BeforeAndAfter(FormatNumber(before, format), FormatNumber(value, format)));
    return text;
}
std::string EffectValueText(Skill_Option_Harvolen kind, double value) {
    const std::string text = TextOfKind(kind);
    for (const auto& [place, format] : valuePlaces) {
        const size_t at = text.find(place);
        if (at == std::string::npos) continue;
        const bool isPercent = text.substr(at + place.size()).starts_with('%'); // "%d%"
        return WithoutEmptyDecimals(FormatNumber(value, format) + (isPercent ? "%" : ""));
    }
    return "";
}
