// What the older result windows use and isn't written yet; a written one takes the place of its entry here.
#include "ui/older/SinSuUIContainer.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void SinSuUIContainer::CombineUpdate() {
    NotBuilt("SinSuUIContainer::CombineUpdate");
}
