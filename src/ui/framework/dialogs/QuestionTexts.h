// What a notice or a question says. "|" begins a new line; what is empty isn't shown.
#pragma once

#include <string>

struct QuestionTexts {
    std::string Content;
    std::string Notes; // below it
    std::string Value; // on a line of its own, as a price
    // "baseValue" stands for the usual text.
    std::string Title = "baseValue", Yes = "baseValue", No = "baseValue";
};
