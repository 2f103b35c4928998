#include "world/PC.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void PC::SetName() {
    NotBuilt("PC::SetName");
}

[[gnu::weak]] void PC::SetNameColor() {
    NotBuilt("PC::SetNameColor");
}

[[gnu::weak]] void PC::SetTendecy(int) {
    NotBuilt("PC::SetTendecy");
}

[[gnu::weak]] void PC::SetTendencyIcon() {
    NotBuilt("PC::SetTendencyIcon");
}

[[gnu::weak]] void PC::SetKWANGSALIcon(bool) {
    NotBuilt("PC::SetKWANGSALIcon");
}

[[gnu::weak]] void PC::SetKWANGSALIcon() {
    NotBuilt("PC::SetKWANGSALIcon");
}

[[gnu::weak]] void PC::SetPartisan_2914K(PCPartisan_2914K) {
    NotBuilt("PC::SetPartisan_2914K");
}

[[gnu::weak]] void PC::SetMunpaMark() {
    NotBuilt("PC::SetMunpaMark");
}

[[gnu::weak]] void PC::SetPartyMark() {
    NotBuilt("PC::SetPartyMark");
}

[[gnu::weak]] void PC::Castle_TeamCheck() {
    NotBuilt("PC::Castle_TeamCheck");
}

[[gnu::weak]] void PC::IconRectCheck(bool) {
    NotBuilt("PC::IconRectCheck");
}

[[gnu::weak]] void PC::Sinsu_Occupy_Icon(int, bool) {
    NotBuilt("PC::Sinsu_Occupy_Icon");
}

[[gnu::weak]] bool PC::CastleBuff_Check() {
    NotBuilt("PC::CastleBuff_Check");
    return {};
}

[[gnu::weak]] void PC::SetWorldBangPa_RankTitle() {
    NotBuilt("PC::SetWorldBangPa_RankTitle");
}

[[gnu::weak]] void PC::AttackerMarkOnOff(bool) {
    NotBuilt("PC::AttackerMarkOnOff");
}

[[gnu::weak]] void PC::ReserchMarkOnOff(bool, int) {
    NotBuilt("PC::ReserchMarkOnOff");
}

[[gnu::weak]] void PC::SetSelfDefenseICon() {
    NotBuilt("PC::SetSelfDefenseICon");
}

[[gnu::weak]] void PC::Slider_Hp_Mp_Set_OnOff() {
    NotBuilt("PC::Slider_Hp_Mp_Set_OnOff");
}

[[gnu::weak]] void PC::SetHp() {
    NotBuilt("PC::SetHp");
}

[[gnu::weak]] void PC::SetShield() {
    NotBuilt("PC::SetShield");
}

[[gnu::weak]] void PC::SetMp() {
    NotBuilt("PC::SetMp");
}

[[gnu::weak]] void PC::ShowOutLine() {
    NotBuilt("PC::ShowOutLine");
}

[[gnu::weak]] void PC::HideOutLine() {
    NotBuilt("PC::HideOutLine");
}

[[gnu::weak]] void PC::NameEdit() {
    NotBuilt("PC::NameEdit");
}

[[gnu::weak]] void PC::Started() {
    NotBuilt("PC::Started");
}

[[gnu::weak]] void PC::Enabled() {
    NotBuilt("PC::Enabled");
}
