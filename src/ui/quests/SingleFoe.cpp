/*
 * Works out whether the single foe of a quest is near, announces him, and has a pursuer fought
 * before a boss. Distances are counted in tiles from the player's own character. Tell and
 * FightPursuer note the announced foe in toldOf, and ComesUnawares reads it, so a foe of that kind
 * no longer counts as a surprise. FightPursuer starts the fight and leaves the waiting to
 * GoOnAfter, which calls goOn at most once.
 */
#include "ui/quests/SingleFoe.h"

#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "protocol/enums/QuestTutorial.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/QuestSteps.h"
#include "world/FirstShape.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/QuestPrey.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace SingleFoe {
using QuestSteps::TilesTo;

bool IsIn(const _TextData_QuestInfo_New& quest) {
    return IsFoughtByHand(quest) && quest.iQuest_Tutorial != QuestTutorial::Leads;
}

Ref<NPC> Ahead(const _TextData_QuestInfo_New& quest) {
    if (!OwnCharacter() || !IsIn(quest)) return nullptr;
    const Ref<NPC> foe = QuestSteps::NearestOf(quest.List_QuestTarget.First().iQuest_Goal_Target);
    return foe && foe->Row() && TilesTo(foe->finaltilexy) <= QuestSteps::FoeIsNear ? foe : nullptr;
}

// Towards the sides the player sees less far, so a foe there may see him as soon as he comes into view. Therefore the
// foe's place counts, too.
bool IsNear(const _TextData_QuestInfo_New& quest) {
    if (Ahead(quest)) return true;
    // The place counts only on the quest's own map, as tiles of another map can't be compared with
    // the player's.
    if (!IsIn(quest) || quest.iQuest_GoalLocationMapIDX != Game().MyMapIndex || !OwnCharacter()) return false;
    const std::optional<Int3> ground = QuestSteps::NearestGround(quest);
    return ground && TilesTo(*ground) <= QuestSteps::PlaceIsNear;
}

static int toldOf = 0; // the kind of foe about which the player was told last
static const int forgetsFoe = GameMain::MapEntered.Add([](bool isFirst) {
    if (isFirst) toldOf = 0; // another character may be at the same quest
});
void Tell(const _TextData_QuestInfo_New& quest) {
    const int foe = quest.List_QuestTarget.First().iQuest_Goal_Target.First();
    // Noted before the row is looked up, so a foe without a row counts as told even though no
    // message appears.
    toldOf = foe;
    if (const auto* row = TextDataHolder::GetTextData_NPCInfo().Find(foe))
        GameScreen::Toast(GameMain::GetTranslationFile("UI.QUEST.FOE_AHEAD", "<NPC_NAME>", row->GetNPCName()), true);
}

bool ComesUnawares(const _TextData_QuestInfo_New& quest, const NPC& foe) {
    const int kind = FirstShape::Of(foe);
    const bool isSingle = IsIn(quest) && quest.List_QuestTarget.First().iQuest_Goal_Target.Contains(kind);
    return isSingle && toldOf != kind && TilesTo(foe.finaltilexy) > QuestSteps::SeenByFoe &&
           !QuestSteps::IsFoughtAlready(foe);
}

// Waits until the pursuer is defeated, then goes on. It gives up when the player does something else or runs away.
static Routine GoOnAfter(Ref<NPC> pursuer, std::function<void()> goOn) {
    constexpr float Look = 0.2f, Patience = 30; // seconds
    const uint32_t unique = pursuer->unique;
    // Looks every 0.2 seconds, about 150 times. When the time is up, the routine ends without
    // calling goOn.
    for (float waited = 0; waited < Patience; waited += Look) {
        co_await Seconds(Look);
        const Ref<PC> own = MainScreen() ? OwnCharacter() : nullptr;
        if (!own || own->deadOrAlive == DeadOrAlive::DEAD) co_return;
        const PlayerControl& control = *Game().playerControl;
        // The number was kept from the start: if the object carries another one by now, it is no
        // longer the same pursuer.
        const bool isGone = !pursuer || pursuer->unique != unique;
        const bool hasOtherFoe = control.GetClickedTarget() && control.GetClickedTarget() != pursuer;
        if (isGone || hasOtherFoe || control.IsSteered()) co_return;
        if (pursuer->deadOrAlive == DeadOrAlive::ALIVE) continue;
        // Even after a victory goOn is left out if the character is already heading somewhere or a
        // window is open.
        if (control.GetFinalDest() == Int3() && !UIManager::instance->HasOpenWindow()) goOn();
        co_return;
    }
}

bool FightPursuer(const NPC& boss, std::function<void()> goOn) {
    constexpr int Near = 8; // tiles
    const FieldObjectManage& field = *Game()._FieldObjectManage;
    if (!boss.Row() || !boss.Row()->IsBossType() || QuestSteps::IsFoughtAlready(boss)) return false;
    Ref<NPC> nearest;
    for (const auto& [unique, until] : field.dic_Attacker) {
        const Ref<NPC> npc = field.liveFieldDic.Get(unique).As<NPC>();
        if (!npc || npc->deadOrAlive != DeadOrAlive::ALIVE || TilesTo(npc->finaltilexy) > Near) continue;
        // At equal distance the first one found stays: of foes 9, 5, 3 and 3 tiles away, the 9 is
        // too far and the first 3 wins.
        if (!nearest || TilesTo(npc->finaltilexy) < TilesTo(nearest->finaltilexy)) nearest = npc;
    }
    if (!nearest) return false;
    // The message below names the boss, so he counts as announced from here on.
    toldOf = FirstShape::Of(boss);
    GameScreen::Toast(
        GameMain::GetTranslationFile("UI.QUEST.FOE_AHEAD.PURSUED", "<NPC_NAME>", boss.Row()->GetNPCName()));
    QuestSteps::Fight(nearest);
    // Without goOn the pursuer is attacked all the same, but nothing waits for the end of the
    // fight.
    if (goOn) UIManager::instance->Start(GoOnAfter(nearest, std::move(goOn)));
    return true;
}
} // namespace SingleFoe
