#include "handlers/clans/Shared.h"

#include "ui/settings/BadgeManager_New.h"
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
void ShowClanBadge(int type, bool on) {
    if (const auto badges = Badges()) badges->Update_Munpa(type, on);
}
