// Windows of settings and of the customer service that are not written yet; a written one takes the place of its entry
// here.
#include "ui/settings/BaseScreenKeyGuide.h"
#include "ui/settings/UICon_CS.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_CS::Open(int) {
    NotBuilt("UICon_CS::Open");
}
[[gnu::weak]] void UICon_CS::SetListData(std::span<const ItemInfo_New>, int) {
    NotBuilt("UICon_CS::SetListData");
}
