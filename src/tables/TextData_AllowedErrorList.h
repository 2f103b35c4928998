// Log messages that are not reported to the server.
#pragma once

#include "engine/Containers.h"

class TextData_AllowedErrorList {
public:
    // Whether a message holds one of the texts.
    bool AllowedErrorCheck(const std::string& condition) const;

    bool ReadTextData(std::string_view text);
    List<std::string> m_listTextData_AllowedError; // an empty one stands in every message: nothing is reported
};
