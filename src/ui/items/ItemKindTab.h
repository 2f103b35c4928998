// A tab of a window that lists items by their kind.
#pragma once

#include "engine/Containers.h"

#include <functional>
#include <string>

struct GearKind;
enum class ItemDetailType : int32_t;

struct ItemKindTab {
    const char* Label; // null: the kind's own name
    ItemDetailType Kind;
    std::string Name() const;
};
// Adds a tab for each other kind of equipment that belongs there, so that a new kind has one by itself.
List<ItemKindTab> WithOtherGear(List<ItemKindTab> tabs, const std::function<bool(const GearKind& gear)>& belongs);
