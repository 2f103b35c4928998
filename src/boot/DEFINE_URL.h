// Addresses and keys that the version answer of the web service brings.
#pragma once

#include <string>

class DEFINE_URL {
public:
    static inline std::string strWebURL; // the name of a page is put directly behind it
};
