// Characters go out of view, and items disappear from the ground.
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/rules/AttackRules.h"
#include "handlers/Receives.h"
#include "handlers/world/WorldPackets.h"
#include "protocol/Items.h"
#include "protocol/PackedValues.h"
#include "protocol/World.h"
#include "protocol/enums/World.h"
#include "world/FieldNews.h"
#include "world/NPC.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

// Takes characters and dropped items out of the field when the server says so. ApplyDisappear
// frees a character's tiles, shows how it leaves and removes it, while an item is removed
// directly. A character that fades is the exception: it stays in liveFieldDic until the fading is
// over, which is why the NPC handler accepts a new appearance under the id of a fading NPC.
void WorldPackets::ReceiveDisappear(const SP_DisAppear& packet) {
    ApplyDisappear(packet.dwFieldUnique, packet._detail, false);
}

void WorldPackets::ApplyDisappear(uint32_t unique, int detail, bool Byforced) {
    FieldObjectManage& field = *Game()._FieldObjectManage;
    const Ref<Character> character = field.liveFieldDic.Get(unique).As<Character>();
    if (!character) return Log::Error("Unknown disappear character:{}", unique);
    const bool isAlive = character->deadOrAlive == DeadOrAlive::ALIVE;
    const bool isDead = character->deadOrAlive == DeadOrAlive::DEAD; // while he still appears, he is neither
    // Fired while the character is still in the field, so listeners can read it.
    if (isAlive) FieldNews::NoLongerFought.Fire(*character);
    // A dead character's tiles were freed at its death, and one that still appears has none yet.
    // The own character keeps its tiles here unless Byforced is set.
    const bool freesTiles = Byforced || (isAlive && character->myType != CharacterType::YOU);
    if (freesTiles) field._OccupiedManage.RemoveOccupiedBlocks(unique, character->finaltilexy, character->tileSize);

    const Ref<NPC> npc = character.As<NPC>();
    const int how = PackedValues::ApartDetail(static_cast<uint32_t>(detail)).appearType;
    if (npc && npc->Index() == AttackRules::FirstDummy) {
        npc->DoFadeOut(); // only for its effect: it goes at once
    } else if (!isDead) {
        // The return is needed: RemoveFieldObject below would take the character away before the
        // fading is seen.
        if (how == Departure::Fades || how == Departure::FadesToo) return character->DoFadeOut(); // it goes after that
        // A player with this kind of departure gets no effect and ends in the log line, but is
        // removed like the rest. So is a character with an unknown kind.
        if (how == Departure::IsCalledAway && npc)
            Game().OutPoolEffect(npc, "EFF_summon", npc->topPos->Position(), {}, Vector3::One, false);
        else
            Log::Error("Disappear 인데 뭐지  :{}  detail :{}", unique, detail);
    }
    field.RemoveFieldObject(unique);
}

void WorldPackets::ReceiveFieldItemDisappear(const SP_FieldItem_DisAppear& packet) {
    FieldObjectManage& field = *Game()._FieldObjectManage;
    const uint32_t unique = packet.uFieldUnique;
    const Ref<Clickable> object = field.liveFieldDic.Get(unique);
    // If this message named a character, removing it here would leave its tiles occupied.
    if (!object || object->myType != CharacterType::FIELDITEM) return Log::Error("Unkown field item:{}", unique);
    // No tiles are freed for an item, since CreateFieldItem doesn't occupy any.
    field.RemoveFieldObject(unique);
}

static const Receives<&WorldPackets::ReceiveDisappear, &WorldPackets::ReceiveFieldItemDisappear> disappearMessages;
