// What a class describes and its templates may do without: a reference that only some layouts place, an operation that
// only data names. Beside the description it reads as what it is:
//
//     COMPONENT(ListItem_Tea, ListItem, FIELDS(Text_Name, Text_Price), ACTIONS(ClickBuy))
//     OPTIONAL(ListItem_Tea, Text_Price) // gifts have no price
//
// Everything else that a description names must be there; a test tells what isn't.
#pragma once

#include <string_view>

class OptionalParts {
public:
    OptionalParts(std::string_view type, std::string_view names);
    static bool Has(std::string_view type, std::string_view name);
};

#define OPTIONAL(Class, ...) static const OptionalParts optionalPartsOf##Class(#Class, #__VA_ARGS__);
