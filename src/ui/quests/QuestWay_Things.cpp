// Quests for which the player has to use or gather something at a certain place.
#include "ui/quests/QuestWay.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/QuestCounts.h"
#include "game/texts/Words.h"
#include "map/StepsBetween.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// What the next goal needs here: an item of the bag to use, or 0 for something that is gathered just by standing here.
struct DeedHere {
    int Item = 0;
    uint64_t Unique = 0;
};
// away: how many tiles the player is from the middle of the place.
std::optional<DeedHere> DeedFor(const QuestTargetInfo& goal, int away) {
    constexpr int Field = 4;
    const auto kind = static_cast<GoalType>(goal.iQuest_Goal_Type);
    const bool isGathered = kind == GoalType::Get && goal.iQuest_InnerGoal_Target == 0; // others are left by monsters
    if (isGathered && away <= Field) return DeedHere{};
    const int reach = goal.iQuest_InnerGoal_Target; // of what is used, in tiles; 0: it works anywhere
    if (kind != GoalType::Use || (reach > 0 && away > reach)) return std::nullopt;
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (goal.iQuest_Goal_Target.Contains(item->index)) return DeedHere{item->index, unique};
    return std::nullopt;
}

std::optional<DeedHere> FindDeed(const QuestData_Main& held) {
    const _TextData_QuestInfo_New* quest = TextDataHolder::GetTextData_QuestInfo().Find(held.iQuestIndex);
    if (!quest || quest->iQuest_GoalLocationMapIDX != Game().MyMapIndex) return std::nullopt;
    const Int3 own = OwnCharacter()->finaltilexy;
    // the server, too, measures from the first place, whichever goal it is
    const int away = StepsBetween(quest->GoalTiles().front(), own);
    for (int place = 0; place < quest->List_QuestTarget.Count(); ++place) {
        const QuestTargetInfo& goal = quest->List_QuestTarget[place];
        if (CountOf(held, place) >= goal.iQuest_Goal_Var) continue;
        if (const auto deed = DeedFor(goal, away)) return deed;
    }
    return std::nullopt;
}

// With automatic quests this uses the next item, as long as the last one has brought progress.
Routine UseNext(int quest, int done, Int3 from) {
    constexpr float Pause = 1.2f;
    constexpr int Beside = 2;
    co_await Seconds(Pause);
    while (UIManager::instance && IsShown(UIManager::instance->NpcTalkUIContainer_))
        co_await Seconds(Pause); // the player first hears what somebody says about it
    const Ref<PC> own = MainScreen() ? OwnCharacter() : nullptr;
    if (!own || !Game().bautoQuest || StepsBetween(own->finaltilexy, from) > Beside) co_return;
    const std::shared_ptr<QuestData_Main> held = QuestWay::Running(quest);
    const bool goesOn = held && SumOfCounts(*held) > done && !TextDataHolder::GetTextData_QuestInfo().IsClear(*held);
    if (goesOn) QuestWay::UseThings(*held);
}
} // namespace

bool QuestWay::UseThings(const QuestData_Main& held) {
    const std::optional<DeedHere> deed = FindDeed(held);
    if (!deed) return false;
    if (deed->Item != 0) {
        UIManager::instance->BaseScreenUI_->UseItem(deed->Item, deed->Unique);
        const Int3 own = OwnCharacter()->finaltilexy;
        if (Game().bautoQuest) UIManager::instance->Start(UseNext(held.iQuestIndex, SumOfCounts(held), own));
    } else if (!Game().bautoQuest)
        ToastWords("UI.QUEST.GATHER.HERE", true);
    return true;
}

bool QuestWay::TellOfThing(const QuestData_Main& held) {
    const std::optional<DeedHere> deed = FindDeed(held);
    if (!deed) return false;
    const auto* thing = TextDataHolder::GetTextData_ItemInfo().Find(deed->Item);
    if (thing)
        GameScreen::Toast(GameMain::GetTranslationFile("UI.QUEST.USE.HERE", "<ITEM>", thing->NameInText()), true);
    else
        ToastWords("UI.QUEST.GATHER.HERE", true);
    return true;
}
