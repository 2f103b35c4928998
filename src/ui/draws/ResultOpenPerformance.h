// Shows one result of a draw large, in front of all cards.
#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"

class Animation;
class Image;
class Text;
enum class GachaType : int32_t;

class ResultOpenPerformance : public Component {
public:
    void Open(GachaType Type, int iResult);
    void ResultPerformanceClose() { Object().SetActive(false); }

    Ref<Image> _BackgroundImage, _Icon;
    Ref<Text> _NameText;
    Ref<SceneObject> _CloseButton;
    Ref<Animation> _Animation;

    ResultOpenPerformance() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    Routine OpenCoroutine();
};
