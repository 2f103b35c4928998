#include "tables/combat/EffectTexts.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "game/Localization.h"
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

// Packed values pass the 24 bits that a float holds, so formulas are reckoned in doubles.
static double Apply(char operation, double left, double right) {
    switch (operation) {
    case '+': return left + right;
    case '-': return left - right;
    case '*': return left * right;
    case '/': return left / right;
    case '<': return ShiftLeft(TruncateToInt<int>(left), TruncateToInt<int>(right));
    default: return 0; // a parenthesis that is never closed
    }
}

double EvaluateFormula(std::string_view formula) {
    std::vector<double> numbers;
    std::vector<char> operations;
    bool isSound = true;
    auto applyLast = [&] {
        char operation = operations.back();
        operations.pop_back();
        if (numbers.size() < 2) {
            isSound = false;
            return;
        }
        double right = numbers.back();
        numbers.pop_back();
        numbers.back() = Apply(operation, numbers.back(), right);
    };
    for (Cell token : Cell(formula).Split('|')) {
        char sign = token.Text().size() == 1 ? token.Text()[0] : 0;
        if (sign == '(') {
            operations.push_back(sign);
        } else if (sign == ')') {
            while (!operations.empty() && operations.back() != '(') applyLast();
            if (operations.empty())
                isSound = false;
            else
                operations.pop_back();
        } else if (Precedence(sign) > 0) {
            while (!operations.empty() && Precedence(operations.back()) >= Precedence(sign)) applyLast();
            operations.push_back(sign);
        } else {
            numbers.push_back(ParseNumberOr(token.Text(), 1.0));
        }
    }
    while (!operations.empty()) applyLast();
    if (isSound && !numbers.empty()) return numbers.back();
    Log::Error("The formula {} doesn't add up", formula);
    return 0;
}

double ShownValue(Skill_Option_Harvolen kind, double value) {
    constexpr int OtherInHundredths = 66, OtherInTenThousandths = 96; // no skill has them yet
    switch (ToInt(kind)) {
    case ToInt(Skill_Option_Harvolen::ATTACK_CONTINUOUS):
    case OtherInTenThousandths:
    case ToInt(EffectKind::HurtsOtherMonsters): return value / 10000;
    case ToInt(EffectKind::MoreExperience):
    case ToInt(EffectKind::MoreCoins):
    case OtherInHundredths: return value / 100;
    default: return value;
    }
}

std::string EffectText(Skill_Option_Harvolen kind, double value) {
    std::string text = Localization::Translate(fmt::format("UI.Buff.Tap.Effect.{}", ToInt(kind)));
    if (Contains(text, "%d")) text = ReplaceAll(text, "%d", FormatNumber(value, "N2"));
    if (Contains(text, "%f")) text = ReplaceAll(text, "%f", FormatNumber(value, "P2"));
    return text;
}
