// Operations that are not written yet; a written one takes the place of its entry here.
#include "engine/NotBuilt.h"
#include "ui/stones/UICon_EightStone.h"
#include "ui/stones/UICon_Gem.h"
#include "ui/stones/UICon_ZodiacStone.h"
[[gnu::weak]] void UICon_ZodiacStone::UpdateZodiactStone_Badge() {
    NotBuilt("UICon_ZodiacStone::UpdateZodiactStone_Badge");
}
