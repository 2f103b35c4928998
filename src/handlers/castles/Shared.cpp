#include "handlers/castles/Shared.h"

#include "ui/older/PlayUIManager.h"
#include "ui/older/castles/CastleUIContainer.h"

Ref<CastleUIContainer> OlderCastles() {
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    return root ? root->CastleUIContainer_ : nullptr;
}

int TaxToShow(int64_t amount) {
    return static_cast<int>(std::clamp<int64_t>(amount, 0, std::numeric_limits<int>::max()));
}
