// A card with one result, face down until it is opened. Great ones shake meanwhile.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Routine.h"

class Animation;
class GachaResultCon;
class Image;
class Text;
enum class GachaType : int32_t;

class ListItem_GachaResult : public Component {
public:
    enum class STATE { CLOSE, OPENING, OPEN };

    void SetInfo(const Ref<GachaResultCon>& panel, GachaType Type, int iResult);
    void Open(bool AllOpen); // with all others, or alone: that sounds different
    void Click();
    int GetGrade() const;
    bool IsOpen() const { return _State == STATE::OPEN; }
    bool IsClose() const { return _State == STATE::CLOSE; }

    // --- What the clips call
    void SetGrade(); // the card shows its face
    void EffectActive();

    Ref<Image> _CloseImage, _IconImage, _NameImageBasic;
    Ref<Text> _NameText;
    Ref<Animation> _Animation;
    Ref<SceneObject> _ContentsObject;
    List<Ref<SceneObject>> _GradeEffect;  // from grade 2 on
    List<Ref<SceneObject>> _GradeObjects; // from grade 1 on

    ListItem_GachaResult() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void SetData(); // fills its face; others hear of a great one already
    void ShowFace(bool on);
    Routine OpenCroutine();
    Routine ContentsShakeCoroutine();

    Ref<GachaResultCon> _GachaResultCon;
    GachaType _GachaType{};
    int _Result = 0;
    STATE _State = STATE::CLOSE;
    RunningRoutine shaking;
};
