#include "world/NPC.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void NPC::SetNpcQuestUI_New() {
    NotBuilt("NPC::SetNpcQuestUI_New");
}

[[gnu::weak]] void NPC::SetNameColor(bool, const std::string&, bool) {
    NotBuilt("NPC::SetNameColor");
}

[[gnu::weak]] bool NPC::CheckMainQuestTarget_New() {
    NotBuilt("NPC::CheckMainQuestTarget_New");
    return {};
}

[[gnu::weak]] Routine NPC::QuestEffCor(NPC_QuestType, QuestEffectType, std::string) {
    NotBuilt("NPC::QuestEffCor");
    co_return;
}

[[gnu::weak]] void NPC::SetOnQuestFX(NPC_QuestType, QuestEffectType) {
    NotBuilt("NPC::SetOnQuestFX");
}

[[gnu::weak]] void NPC::SetOffQuestFX(NPC_QuestType, QuestEffectType) {
    NotBuilt("NPC::SetOffQuestFX");
}

[[gnu::weak]] std::string NPC::GetQuestString(NPC_QuestType, QuestEffectType) {
    NotBuilt("NPC::GetQuestString");
    return {};
}
