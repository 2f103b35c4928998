// One page of the awakening. A try opens the next node of the page or fails; the player sees the result after another
// press.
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
class _TextData_Awakening;

// The sounds of the window of awakenings, Control_Awakening_Awake.
enum class e_SoundType : int32_t {
    Sound_On_EachNodeOpenTry = 0,
    Sound_On_EachNodeOpen_Success = 1,
    Sound_On_EachNodeOpen_Fail = 2,
    Sound_On_Whepone_End = 3,
    Sound_On_NodeGroup_Open = 4,
    Sound_On_NodeGroup_Job = 5,
    Sound_On_Try_Fail_Not_Enough_Money = 6,
    Sound_On_Avatar_Hide = 7,
    Sound_On_Avatar_NotHide = 8,
    Sound_On_ClickPercentage = 9
};

class Control_Awakening_Awake : public Component {
public:
    // --- The page
    void OpenTab(int i32PageIndex);
    int JobArr() const;            // the awakening that the page belongs to, from 0
    void ClickAwakeSettingCheck(); // hides the looks of awakenings, or shows them
    void Update_TransformSetting();
    void ShowMeans(); // the bag has changed: shows whether the player can pay for the next node

    // --- Tries
    void Click_TryAwake();
    // The server's answer; isOpen: the try has opened this node. It isn't shown yet.
    void OnAwakeResult(bool isOpen, int i32Try_AwakeIndex);
    void Click_ButtonNextProgress(); // the player wants to see it
    // True while a result is being shown or waits for the player; nothing else can be done then.
    bool bCheckIsAnim() const { return Result_Ready || Result_Process.IsRunning(); }
    void AwakeResultUIUpdate(int i32_TryAwakeIndex); // draws the page anew after a try for this node

    // Two effects on the icon of a node that a try has opened; null hides them. bDeActiveOthers: that of a failure
    // ends.
    void Active_Whepone_Sucess1(const Ref<SceneObject>& icon, bool bDeActiveOthers);
    void Active_Whepone_Sucess2(const Ref<SceneObject>& icon, bool bDeActiveOthers);

    static void Sound(e_SoundType type) { Sound_On_EachNodeOpenTry(type); }
    static void Sound_On_EachNodeOpenTry(e_SoundType type); // the same: plays any of these sounds

    Ref<Control_Awakening_Awake_IconCtrl> _control_Awakening_Awake_IconCtrl;
    List<Ref<Control_Awakening_Awake_IconData>> _control_Awakening_Awake_IconDatas, // looks of the trees
        _control_Awakening_Awake_IconDatas_Sub;                                     // looks of the weapons
    Ref<SceneObject> _GObj_Block; // says that an earlier page has to be completed first
    Ref<Text> _Text_Block;
    Ref<Control_Awakening_StatList_Of_Page> _Control_Awakening_StatList_Of_Page;
    Ref<RectTransform> _Rect_EffectCon_Tree, _Rect_EffectCon_Whepone; // the parents of the marks
    List<Ref<SceneObject>> _Rect_EffectCon_Tree_Next, _Rect_EffectCon_Tree_Sucess, _Rect_EffectCon_Whepone_Next,
        _Rect_EffectCon_Whepone_Ready, _Rect_EffectCon_Whepone_Success1, _Rect_EffectCon_Whepone_Success2,
        _Rect_EffectCon_Whepone_Fail;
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
        bool IsOpen; // the try has opened the node
        int Node;
    };
    Routine ShowResult(Result result);
    Routine OpenCluster(int cluster); // called when the last node of a cluster is open
    Routine FadeWeapon();
    bool IsPageWhole() const;
    void CurruntPageClearEffect(); // a completed page glows

    // --- Marks. Each is put on an icon; null hides it. Each has a version for each awakening. Those of the tree share
    // a container, which stands on one icon at a time, and so do those of the weapon. So marks of one container that
    // are seen together have to be put on the same icon; in which order doesn't matter then
    void Active_Tree_Next(const Ref<SceneObject>& icon);     // the cluster whose nodes are being opened
    void Active_Tree_Success(const Ref<SceneObject>& icon);  // a cluster that has just been completed
    void Active_Whepone_Next(const Ref<SceneObject>& icon);  // a glow around what is about to change
    void Active_Whepone_Ready(const Ref<SceneObject>& icon); // a ring around the node that is tried
    void Active_Whepone_Fail(const Ref<SceneObject>& icon, bool bDeActiveOthers); // the second one of a success ends
    void ClearAllEffect();
    void EffectObj_On_Off(const List<Ref<SceneObject>>& effects, const Ref<RectTransform>& container,
                          const Ref<SceneObject>& icon);

    void MarkNext(const _TextData_Awakening* node);          // what the next try is for; null if there is none
    void Active_ProcessReady2(const Ref<SceneObject>& icon); // the node whose result waits for the player

    std::optional<Result> Result_Ready; // a result that the player hasn't looked at yet
    RunningRoutine Result_Process;
};
