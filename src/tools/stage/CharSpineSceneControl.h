// Shows the large portrait of a class and sex, as in the creation or the selection of characters. It talks; when
// started, it leaves as if it entered the game, with sound, effect and fade. It needs neither a server nor a character.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/enums/Combat.h"

class Skeleton;
class Text;
enum class PCSex : int32_t;

using PCJobTest = PCJob;
enum class Spine_Type { Select, Create }; // whether it looks as in the selection of characters or in the creation

class CharSpineSceneControl : public Component {
public:
    void AnimStart(); // the character leaves as if it entered the game
    void ResetBtn();  // shows the portrait for the present choice
    void CloseTool();
    // These change the choice and show it.
    void SelectJob(int job);       // a PCJob
    void SelectGender(int gender); // a PCSex
    void SelectType(int type);     // a Spine_Type

    // The parts for a class: its portrait, its effect and its fade. An unknown class gets those of the first one.
    Ref<SceneObject> GetSpine(PCJobTest job);
    Ref<SceneObject> GetEffect(PCJobTest job);
    Ref<SceneObject> GetFade(PCJobTest job);
    void SetCharBg(int Job); // shows the background for this class

    PCJobTest _Job = PCJobTest::SwordsMan;
    PCSex _Gender{};
    Spine_Type _Spine_Type{};
    Ref<SceneObject> CharCon_Select, CharCon_Create, EffectCon;
    List<Ref<SceneObject>> _Obj_Bg; // by PCJob; the first one is for a class without a background
    Ref<Text> Text_Shown;

    Ref<SceneObject> _SpineObj, _CharEffectObj, _FadeEffectObj;
    Ref<Skeleton> CurSkeletonGraphic;

    CharSpineSceneControl() : Component(Steps::None) {}

protected:
    void Started() override;

private:
    void Show();
    void OnSpineEvent(int track, const std::string& text);
    void OnSpineAnimEnd(int track, const std::string& animation);
    void StopListening(); // no longer reacts to the events of the portrait
    void AnimEndFunc();   // shows the effect and the fade with which it enters the game
    Ref<SceneObject> SpineCon() const;
};
