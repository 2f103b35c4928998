// A card with one result of a draw. It lies face down until it is opened; a great result shakes meanwhile.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Routine.h"

class Animation;
class GachaResultCon;
class Image;
class Manage_Shake_Object;
class Text;
enum class GachaType : int32_t;

class ListItem_GachaResult : public Component {
public:
    enum class STATE { CLOSE, OPENING, OPEN };

    void SetInfo(const Ref<GachaResultCon>& panel, GachaType Type, int iResult); // lays the card face down
    void Open(bool AllOpen); // AllOpen: the card opens together with others, which changes the sound
    void Click();
    int GetGrade() const;
    bool IsOpen() const { return _State == STATE::OPEN; }
    bool IsClose() const { return _State == STATE::CLOSE; }

    void SetGrade();     // turns the card's face up; the clips of its animation call it
    void EffectActive(); // lets the name of a great result glitter

    Ref<Image> _CloseImage, _IconImage, _NameImageBasic;
    Ref<Text> _NameText;
    Ref<Animation> _Animation;
    Ref<SceneObject> _ContentsObject;
    Ref<Manage_Shake_Object> _Manage_Shake_Object;
    List<Ref<SceneObject>> _GradeEffect;  // for the grades from Drawn::FirstWithEffect on
    List<Ref<SceneObject>> _GradeObjects; // for the grades from 1 on

    ListItem_GachaResult() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void SetData(); // fills the card's face
    void ShowFace(bool on);
    Routine OpenCroutine();
    Routine ContentsShakeCoroutine();

    Ref<GachaResultCon> _GachaResultCon;
    GachaType _GachaType{};
    int _Result = 0;
    STATE _State = STATE::CLOSE;
    RunningRoutine shaking;
};
