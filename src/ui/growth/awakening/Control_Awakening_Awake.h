// The awakening of the character, page by page. A try opens the next node of the page or fails; the player then presses
// on to see how it went.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Button;
class Control_Awakening_Awake_IconCtrl;
class Control_Awakening_Awake_IconData;
class Control_Awakening_StatList_Of_Page;
class Image;
class RectTransform;
class Text;
enum class e_SoundType : int32_t;

class Control_Awakening_Awake : public Component {
public:
    // --- The page
    void OpenTab(int i32PageIndex);
    int JobArr() const;            // the awakening of the page, from 0
    void ClickAwakeSettingCheck(); // hides the looks of awakenings, or shows them
    void Update_TransformSetting();

    // --- Tries
    void Click_TryAwake();
    void OnAwakeResult(bool isOpen, int i32Try_AwakeIndex);
    void Click_ButtonNextProgress();
    bool bCheckIsAnim() const { return Result_Ready || Result_Process.IsRunning(); } // nothing else can be done
    void AwakeResultUIUpdate(int i32_TryAwakeIndex);

    // --- Marks, put on an icon, or switched off with none. Each is there once for each awakening.
    void Active_Tree_Next(const Ref<SceneObject>& icon);     // the cluster under way
    void Active_Tree_Success(const Ref<SceneObject>& icon);  // one that has just been completed
    void Active_Whepone_Next(const Ref<SceneObject>& icon);  // the node whose result waits for the player
    void Active_Whepone_Ready(const Ref<SceneObject>& icon); // the one that the next try is for
    void Active_Whepone_Fail(const Ref<SceneObject>& icon);

    static void Sound_On_EachNodeOpenTry(e_SoundType type);

    Ref<Control_Awakening_Awake_IconCtrl> _control_Awakening_Awake_IconCtrl;
    List<Ref<Control_Awakening_Awake_IconData>> _control_Awakening_Awake_IconDatas, // trees
        _control_Awakening_Awake_IconDatas_Sub;                                     // weapons
    Ref<SceneObject> _GObj_Block;                                                   // an earlier page isn't complete
    Ref<Text> _Text_Block;
    Ref<Control_Awakening_StatList_Of_Page> _Control_Awakening_StatList_Of_Page;
    Ref<RectTransform> _Rect_EffectCon_Tree, _Rect_EffectCon_Whepone; // hold the marks
    List<Ref<SceneObject>> _Rect_EffectCon_Tree_Next, _Rect_EffectCon_Tree_Sucess, _Rect_EffectCon_Whepone_Next,
        _Rect_EffectCon_Whepone_Ready, _Rect_EffectCon_Whepone_Fail;
    Ref<Button> ButtonNextProgress;
    Ref<SceneObject> _obj_Setting_Check;
    int _i32PageNum = 0;
    float FirstWait = 0.5f, fSecondWait = 0.5f, fThirdWait = 0.3f, fWheponeTo_NodeGroupDeleay = 0.5f,
          WheponeFadeOutTime = 0.5f; // seconds

    Control_Awakening_Awake() : Component(Steps::None) {}

protected:
    void Created() override;
    void Disabled() override;

private:
    struct Result {
        bool IsOpen; // the try went well
        int Node;
    };
    Routine ShowResult(Result result);
    Routine OpenCluster(int cluster); // its last node is open
    Routine FadeWeapon();
    bool IsPageWhole() const;
    void CurruntPageClearEffect();
    void EffectObj_On_Off(const List<Ref<SceneObject>>& effects, const Ref<RectTransform>& container,
                          const Ref<SceneObject>& icon);
    void ClearAllEffect();

    std::optional<Result> Result_Ready; // waits for the player
    RunningRoutine Result_Process;
};
