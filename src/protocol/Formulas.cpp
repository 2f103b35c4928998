#include "protocol/Formulas.h"

#include "engine/Log.h"
#include "engine/Numbers.h"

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
static double Calculate(char operation, double left, double right) {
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
        return isSound && numbers.size() == 1 ? std::optional(numbers.back()) : std::nullopt;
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
        numbers.back() = Calculate(operation, numbers.back(), right);
    }

    std::vector<double> numbers;
    std::vector<char> waiting; // operations that wait
    bool isSound = true;
};
} // namespace

double EvaluateFormula(std::string_view formula) {
    Reckoning reckoning;
    for (size_t begin = 0, end = 0; begin <= formula.size(); begin = end + 1) {
        end = std::min(formula.find('|', begin), formula.size());
        reckoning.Take(formula.substr(begin, end - begin));
    }
    const std::optional<double> result = reckoning.Result();
    if (!result) Log::Error("The formula {} doesn't add up", formula);
    return result.value_or(0);
}
