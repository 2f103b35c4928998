// The main screen of the game.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class BuffInfoManager;
class Image;
class Interact_Button_ManageMent;
class MiniMap;
class PartyTabUIContainer;
class QuestTapCon;
class QuickSlotUIContainer;
class UICon_Minimap;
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
    void SetPotionEffectLayer(const Ref<SceneObject>& ParentTr);

    void SiegeSignboard_Active(bool bActive);
    bool IsTargetHuntVaild(int npcIndex); // it is hunted now

    Siege_State Base_SiegeState{};
    Ref<QuickSlotUIContainer> QuickSlotUIContainer_;
    Ref<QuestTapCon> questTapCon;
    Ref<MiniMap> MiniMap_;
    Ref<UICon_Minimap> _UICon_Minimap;
    Ref<BuffInfoManager> BuffInfoManager_;
    Ref<PartyTabUIContainer> PartyTabUIContainer_;
    Ref<Interact_Button_ManageMent> Interact_Button_ManageMent_;
    Ref<Image> Image_Blind;                                                // covers the field of who is blinded
    Ref<SceneObject> UI_SaveMode_TopUI_LeftCon, TopUI_Left_SaveModeParent; // the upper left block and its own place
};
