// The large art of a class and sex as the creation of characters shows it, or their choice: it talks, and when it is
// started it leaves as if into the world, with its sound, its effect and a fade. It needs neither a server nor a
// character.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/enums/Combat.h"

class Skeleton;
class Text;
enum class PCSex : int32_t;

using PCJobTest = PCJob;
enum class Spine_Type { Select, Create };

class CharSpineSceneControl : public Component {
public:
    void AnimStart();
    void ResetBtn(); // shows what is chosen now
    void CloseTool();
    // These choose, and show it.
    void SelectJob(int job);
    void SelectGender(int gender);
    void SelectType(int type);

    // What stands for a class, by the name that it has below its holder; a class that isn't known gets the first one's.
    Ref<SceneObject> GetSpine(PCJobTest job);
    Ref<SceneObject> GetEffect(PCJobTest job);
    Ref<SceneObject> GetFade(PCJobTest job);
    void SetCharBg(int Job);

    PCJobTest _Job = PCJobTest::SwordsMan;
    PCSex _Gender{};
    Spine_Type _Spine_Type{};
    Ref<SceneObject> CharCon_Select, CharCon_Create, EffectCon;
    List<Ref<SceneObject>> _Obj_Bg; // by class, from 1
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
    void StopListening(); // to the figure
    void AnimEndFunc();
    Ref<SceneObject> SpineCon() const;
};
