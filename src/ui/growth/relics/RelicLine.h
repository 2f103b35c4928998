// A line between two slots of a relic's board, or between two points of a meridian. It glows while its state is Open.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Image;
class RectTransform;
enum class RelicIconState : int32_t;

class RelicLine : public Component {
public:
    void SetLine(Vector2 _Pos, Vector2 _Direction); // _Direction: from _Pos to the other end
    void SetRelicIconState(RelicIconState _State);

    Ref<RectTransform> RectTr;
    Ref<Image> LineBackImage;
    Ref<SceneObject> Eff1, Eff2;

    RelicLine() : Component(Steps::None) {}

protected:
    void Created() override;
};
