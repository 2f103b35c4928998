// Marks fields and operations of a class that its templates needn't use, such as a reference that only some layouts
// fill, or an operation that is only called by its name in data:
//
//     COMPONENT(ListItem_Tea, ListItem, FIELDS(Text_Name, Text_Price), ACTIONS(ClickBuy))
//     OPTIONAL(ListItem_Tea, Text_Price) // gifts have no price
//
// A test checks that the templates use everything else that the class describes. It reads these marks in the sources
// (tests/ui/DescriptionsTest.h), so the client knows nothing of them.
#pragma once

#define OPTIONAL(Class, ...) static_assert(sizeof(Class) != 0, "marks parts of a class that is described here");
