// The main screen of the game.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class BuffInfoManager;
class Image;
class Interact_Button_ManageMent;
class MiniMap;
class NPC;
class PartyTabUIContainer;
class QuestTapCon;
class QuickSlotUIContainer;
class SimpleStatInfo;
class Toggle;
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

    // --- What entering a map sets
    void Init(const Vector2& tile);
    void SetLevel(int level);
    void SoulFireOnOff(bool on);
    void CastleDday(bool on);
    void WorldCastleDday(bool on);
    void SetOfflinemodeBtn(bool on);
    void ActiveControlMiniMap(bool on);
    void ShowMapName(const std::string& name); // fades in and out, unless it is shown already
    void SiegeSignboard_Display(const Ref<NPC>& signboard);
    void ClickPKProcess(bool on);
    void ClickAuto(bool on);
    void OnAwakeSuccess(int job); // of its panel of awakenings, if that is shown; 0: none is in use
    void SetCurSelectJobEff();
    void SetAutoDecompActivation(bool on); // the sign that loot is dismantled
    void StartAutoQuestGuage_BaseScreenUI(std::function<void()> action);

    void ClickAutoQuest();
    void StopAutoQuest();
    void SetPotionEffectLayer(const Ref<SceneObject>& ParentTr);

    void SiegeSignboard_Active(bool bActive);
    bool IsTargetHuntVaild(int npcIndex); // it is hunted now

    Siege_State Base_SiegeState{};
    Ref<QuickSlotUIContainer> QuickSlotUIContainer_;
    Ref<QuestTapCon> questTapCon;
    Ref<PartyTabUIContainer> PartyTabUIContainer_;
    Ref<SimpleStatInfo> simpleStatInfo;
    Ref<Toggle> Toggle_Auto;
    Ref<MiniMap> MiniMap_;
    Ref<UICon_Minimap> _UICon_Minimap;
    Ref<BuffInfoManager> BuffInfoManager_;
    Ref<Interact_Button_ManageMent> Interact_Button_ManageMent_;
    Ref<Image> Image_Blind;                                                // covers the field of who is blinded
    Ref<SceneObject> UI_SaveMode_TopUI_LeftCon, TopUI_Left_SaveModeParent; // the upper left block and its own place
};
