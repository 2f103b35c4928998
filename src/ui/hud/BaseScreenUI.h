// The main screen of the game.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class QuestTapCon;
class QuickSlotUIContainer;
enum class Siege_State : int32_t;

class BaseScreenUI : public Component {
public:
    // --- The goods bar goes into a full window and comes back
    void TakeGoodsCon(const Ref<SceneObject>& parent, float scale);
    void GiveBackGoodsCon();
    void ConditionUIOff();
    void ActivePowerOn(int64_t before, int64_t now);
    void Click_MainMenu();
    void SetMainPotionCnt();
    void SimpleStatUpdate();
    void InvenWeight_DisPlay();
    void OnWorldServerUIBlock(bool isWorldServer);
    Dictionary<Ref<SceneObject>, int> dic_UiObjs; // what is locked, until which main quest

    void ClickAutoQuest();
    void StopAutoQuest();

    Siege_State Base_SiegeState{};
    Ref<QuickSlotUIContainer> QuickSlotUIContainer_;
    Ref<QuestTapCon> questTapCon;
};
