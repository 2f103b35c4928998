// Marks fields and operations of a class that its templates needn't use, such as a reference that only some layouts
// fill, or an operation that is only called by its name in data:
//
//     COMPONENT(ListItem_Tea, ListItem, FIELDS(Text_Name, Text_Price), ACTIONS(ClickBuy))
//     OPTIONAL(ListItem_Tea, Text_Price) // gifts have no price
//
// A test checks that the templates use everything else that the class describes.
#pragma once

#include <string_view>

class OptionalParts {
public:
    OptionalParts(std::string_view type, std::string_view names);
    static bool Has(std::string_view type, std::string_view name);
};

#define OPTIONAL(Class, ...) static const OptionalParts optionalPartsOf##Class(#Class, #__VA_ARGS__);
