// Operations of windows and panels that dungeon handlers call and that are not written yet; a written one takes the
// place of its entry here.
#include "ui/older/PartyDungeonConfirm.h"
#include "ui/stones/UICon_ZodiacStone.h"
#include "ui/tutorial/UICon_MapSave.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_MapSave::UpdateUI(int) {
    NotBuilt("UICon_MapSave::UpdateUI");
}
[[gnu::weak]] void UICon_MapSave::ServerRespons_SaveCurruntPos(int) {
    NotBuilt("UICon_MapSave::ServerRespons_SaveCurruntPos");
}
[[gnu::weak]] void UICon_MapSave::ServerRespons_Deleted(int, int) {
    NotBuilt("UICon_MapSave::ServerRespons_Deleted");
}
[[gnu::weak]] void UICon_MapSave::ServerRespons_NameChange(int) {
    NotBuilt("UICon_MapSave::ServerRespons_NameChange");
}
[[gnu::weak]] void UICon_ZodiacStone::SetStoneCostText() {
    NotBuilt("UICon_ZodiacStone::SetStoneCostText");
}
[[gnu::weak]] void PartyDungeonConfirm::SetDunsoenInfo(const SP_PARTYDUNGEON&) {
    NotBuilt("PartyDungeonConfirm::SetDunsoenInfo");
}
