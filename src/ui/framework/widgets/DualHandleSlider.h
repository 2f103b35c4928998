// A range between two handles, in whole steps. Its labels count the steps from 1.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/ui/PointerHandlers.h"

class RectTransform;
class Text;

class DualHandleSlider : public Component, public PointerDownHandler, public DragHandler, public PointerUpHandler {
public:
    Ref<RectTransform> background; // the track; everything stands in it by its middle
    Ref<RectTransform> fill;
    Ref<RectTransform> handleMin, handleMax;
    Ref<Text> _Text_MinValue, _Text_MaxValue;
    List<Ref<SceneObject>> _StepCon; // marks of the steps
    float _minValue = 0, _maxValue = 0;

    float MinValue() const { return _minValue; }
    float MaxValue() const { return _maxValue; }
    void SetValue(int minVal, int maxVal); // in either order
    void SetReset();                       // the whole range
    void ClickMinValue(int iValue);        // moves it by so many steps
    void ClickMaxValue(int iValue);

    void OnPointerDown(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;
    void OnPointerUp(PointerData& pointer) override;

protected:
    void Started() override;

private:
    void UpdateHandles();
    void UpdateFill();
    float ConvertPositionToValue(float x) const;
    float ConvertValueToPosition(float value) const;

    float rangeMin = 0, rangeMax = 100;
    Ref<RectTransform> _currentDraggedHandle;
};
