#include "world/NPC.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void NPC::SetNPCHp(int, float) {
    NotBuilt("NPC::SetNPCHp");
}

[[gnu::weak]] Routine NPC::DelayHp(int, float) {
    NotBuilt("NPC::DelayHp");
    co_return;
}

[[gnu::weak]] int NPC::GetHPPer() {
    NotBuilt("NPC::GetHPPer");
    return {};
}

[[gnu::weak]] void NPC::SetHPMP(int) {
    NotBuilt("NPC::SetHPMP");
}

[[gnu::weak]] void NPC::SetHPMP_Percent(int) {
    NotBuilt("NPC::SetHPMP_Percent");
}

[[gnu::weak]] Routine NPC::HpProcessCoroutine() {
    NotBuilt("NPC::HpProcessCoroutine");
    co_return;
}

[[gnu::weak]] void NPC::ResetHPProcess() {
    NotBuilt("NPC::ResetHPProcess");
}

[[gnu::weak]] void NPC::AddDamageMeasure(int) {
    NotBuilt("NPC::AddDamageMeasure");
}

[[gnu::weak]] Routine NPC::DamageMeasureCo() {
    NotBuilt("NPC::DamageMeasureCo");
    co_return;
}

[[gnu::weak]] void NPC::CleanUpDamageMeasureCoroutine() {
    NotBuilt("NPC::CleanUpDamageMeasureCoroutine");
}

[[gnu::weak]] void NPC::DieNow(bool) {
    NotBuilt("NPC::DieNow");
}

[[gnu::weak]] void NPC::OnDieFinished() {
    NotBuilt("NPC::OnDieFinished");
}

[[gnu::weak]] void NPC::AlreadyDead(uint32_t) {
    NotBuilt("NPC::AlreadyDead");
}

[[gnu::weak]] Routine NPC::DisAppear(uint32_t) {
    NotBuilt("NPC::DisAppear");
    co_return;
}
