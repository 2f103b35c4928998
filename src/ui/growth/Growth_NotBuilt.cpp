// Windows of growth systems that are not written yet; a written one takes the place of its entry here.
#include "ui/growth/UICon_Fortune.h"
#include "ui/growth/UICon_GyeongMaek.h"
#include "ui/growth/UICon_Mapae.h"
#include "ui/growth/UICon_Meditation.h"
#include "ui/growth/UICon_Relics.h"
#include "ui/growth/UICon_SoulFire.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_Relics::ReceiveEnchantResult(const SP_RELICS_OPEN&, int) {
    NotBuilt("UICon_Relics::ReceiveEnchantResult");
}
