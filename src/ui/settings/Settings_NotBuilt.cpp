// Windows of settings and of the customer service that are not written yet; a written one takes the place of its entry
// here.
#include "ui/settings/BaseScreenKeyGuide.h"
#include "ui/settings/UICon_CS.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void BaseScreenKeyGuide::OnMenuActive(bool) {
    NotBuilt("BaseScreenKeyGuide::OnMenuActive");
}
[[gnu::weak]] void BaseScreenKeyGuide::OnMinimapActive(bool) {
    NotBuilt("BaseScreenKeyGuide::OnMinimapActive");
}
[[gnu::weak]] void BaseScreenKeyGuide::SetQuickWarpEnable(bool) {
    NotBuilt("BaseScreenKeyGuide::SetQuickWarpEnable");
}
[[gnu::weak]] bool BaseScreenKeyGuide::GetKeyGuideEnable() {
    NotBuilt("BaseScreenKeyGuide::GetKeyGuideEnable");
    return true;
}
[[gnu::weak]] void BaseScreenKeyGuide::SetKeyGuideEnable(bool) {
    NotBuilt("BaseScreenKeyGuide::SetKeyGuideEnable");
}
[[gnu::weak]] void UICon_CS::Open(int) {
    NotBuilt("UICon_CS::Open");
}
[[gnu::weak]] void UICon_CS::SetListData(std::span<const ItemInfo_New>, int) {
    NotBuilt("UICon_CS::SetListData");
}
