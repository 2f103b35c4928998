// The texts of a notice or a question. "|" begins a new line. Empty texts aren't shown.
#pragma once

#include <string>

struct QuestionTexts {
    std::string Content;
    std::string Notes; // below the content
    std::string Value; // such as a price, on a line of its own
    // "baseValue" stands for the usual text.
    std::string Title = "baseValue", Yes = "baseValue", No = "baseValue";
};
