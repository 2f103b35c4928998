/*
 * Keeps one set of marks of the form "type.name", which constructing an OptionalParts fills and
 * Has searches.
 */
#include "engine/template/Optional.h"

#include "engine/Standard.h"

namespace {
// Made on first use, so that static objects can add marks before main begins.
std::set<std::string, std::less<>>& Marked() {
    static std::set<std::string, std::less<>> marked;
    return marked;
}
} // namespace

OptionalParts::OptionalParts(std::string_view type, std::string_view names) {
    while (!names.empty()) {
        size_t end = std::min(names.find(','), names.size());
        std::string_view name = names.substr(0, end);
        // "A, B" gives A and B: blanks before a name are dropped.
        name.remove_prefix(std::min(name.find_first_not_of(' '), name.size()));
        Marked().insert(fmt::format("{}.{}", type, name));
        names.remove_prefix(std::min(end + 1, names.size()));
    }
}
bool OptionalParts::Has(std::string_view type, std::string_view name) {
    return Marked().contains(fmt::format("{}.{}", type, name));
}
