/*
 * Translates between the fields of Faults and their command line names by walking the struct with
 * Fields::Each, so a new int field needs no change here.
 */
#include "server/Faults.h"

#include "server/Fields.h"

namespace Server {

// How the command line spells the name of a field: cut-bytes for CutBytes.
static std::string OptionOf(std::string_view field) {
    // DelayMs becomes delay-ms; the first capital gets no hyphen.
    std::string option;
    for (const unsigned char letter : field) {
        if (std::isupper(letter) && !option.empty()) option += '-';
        option += static_cast<char>(std::tolower(letter));
    }
    return option;
}

// The pointer leads into this object, so writing through it sets the fault.
int* Faults::Find(std::string_view name) {
    int* found = nullptr;
    Fields::Each(*this, [&](std::string_view field, int& value) {
        if (OptionOf(field) == name) found = &value;
    });
    return found;
}

std::vector<std::string> Faults::Names() {
    std::vector<std::string> names;
    Faults all;
    Fields::Each(all, [&](std::string_view field, int&) { names.push_back(OptionOf(field)); });
    return names;
}

} // namespace Server
