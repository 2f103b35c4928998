// Windows of draws that are not written yet; a written one takes the place of its entry here.
#include "ui/draws/UICon_Alchemy.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_Alchemy::LoadMatterItemList() {
    NotBuilt("UICon_Alchemy::LoadMatterItemList");
}
[[gnu::weak]] void UICon_Alchemy::SetExpectationItem(bool, std::span<const int>, const List<bool>&) {
    NotBuilt("UICon_Alchemy::SetExpectationItem");
}
[[gnu::weak]] void UICon_Alchemy::LoadExpectationItem(bool, std::span<const int>) {
    NotBuilt("UICon_Alchemy::LoadExpectationItem");
}
