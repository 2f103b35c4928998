// Operations that are not written yet; a written one takes the place of its entry here.
#include "ui/stones/UICon_EightStone.h"
#include "ui/stones/UICon_ZodiacStone.h"
#include "engine/NotBuilt.h"
#include "ui/stones/UICon_Gem.h"
[[gnu::weak]] void UICon_Gem::RefreshUI() {
    NotBuilt("UICon_Gem::RefreshUI");
}
[[gnu::weak]] Ref<Control_Gem_Synthesis> UICon_Gem::GetSynthesisCon() const {
    NotBuilt("UICon_Gem::GetSynthesisCon");
    return {};
}
[[gnu::weak]] void UICon_Gem::SetMaintabBadge(int, bool) {
    NotBuilt("UICon_Gem::SetMaintabBadge");
}
[[gnu::weak]] void UICon_ZodiacStone::UpdateZodiactStone_Badge() {
    NotBuilt("UICon_ZodiacStone::UpdateZodiactStone_Badge");
}
[[gnu::weak]] void UICon_EightStone::UpdateEightStone_Badge() {
    NotBuilt("UICon_EightStone::UpdateEightStone_Badge");
}
