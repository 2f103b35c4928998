/*
 * Finds the clan's window and updates marks and money for the other handlers. SetClanMoney stores
 * both amounts before it tells the news, so listeners find a matching pair.
 */
#include "handlers/clans/Shared.h"

#include "game/News.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/OpenWindows.h"
#include "world/field/FieldObjectManage.h"

Ref<UICon_Munpa> ClanWindow() {
    return Visible<UICon_Munpa>(enum_UICon::UICon_Munpa);
}
Ref<UICon_Munpa> LoadedClanWindow() {
    return UIManager::instance->Find<UICon_Munpa>(enum_UICon::UICon_Munpa);
}

void RefreshClanMarks() {
    Game()._FieldObjectManage->PCMunpaIconUpdate();
}
void SetClanMoney(int diamonds, int64_t coins) {
    Game().munpa_Dia = diamonds;
    Game().munpa_Coin = coins;
    News::Tell(Refresh::ClanCoins);
}
