// Operations of windows that handlers of the party and of rankings call and that are not written yet; a written one
// takes the place of its entry here.
#include "ui/social/UICon_Ranking.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_Ranking::SetRanking(const SP_RANKING&) {
    NotBuilt("UICon_Ranking::SetRanking");
}
