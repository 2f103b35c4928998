#include "handlers/castles/Shared.h"

#include "ui/castles/siege/Uicon_Siege.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/castles/CastleUIContainer.h"

Ref<Uicon_Siege> SiegeWindow() {
    return Visible<Uicon_Siege>(enum_UICon::UICon_Siege);
}
Ref<CastleUIContainer> OlderCastles() {
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    return root ? root->CastleUIContainer_ : nullptr;
}

int TaxToShow(int64_t amount) {
    return static_cast<int>(std::clamp<int64_t>(amount, 0, std::numeric_limits<int>::max()));
}
