// The texts of a notice or a question. "|" begins a new line. Empty texts aren't shown.
#pragma once

#include "ui/framework/Delegates.h"

struct QuestionTexts {
    std::string Content;
    std::string Notes; // below the content
    std::string Value; // such as a price, on a line of its own
    std::string Title = UsualWords, Yes = UsualWords, No = UsualWords;
};
