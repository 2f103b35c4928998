// Parts of log messages. Messages that contain one of them aren't sent to the server.
#pragma once

#include "engine/Containers.h"

class TextData_AllowedErrorList {
public:
    // Whether the message contains one of these parts.
    bool AllowedErrorCheck(const std::string& condition) const;

    bool ReadTextData(std::string_view text);
    // An empty entry is part of every message, so with one nothing is sent.
    List<std::string> m_listTextData_AllowedError;
};
