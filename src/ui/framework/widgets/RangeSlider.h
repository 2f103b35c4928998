// A range within limits, between two handles on one track. Beside the handles the player can press the track, which
// brings the nearer end, or drag the fill, which moves the range as a whole.
#pragma once

#include "engine/Handlers.h"
#include "engine/ui/Control.h"

class RectTransform;
enum class RangeSlider_Axis : int32_t;

class RangeSlider : public Control, public DragHandler {
public:
    // --- The limits. The end of that side is fitted anew, and its change told.
    float MaxValue() const { return m_f_MaxValue; }
    float MinValue() const { return m_f_MinValue; }
    void SetMaxValue(float limit);
    void SetMinValue(float limit);

    // --- The range. No end passes the other one.
    float CurMaxValue() const { return Rounded(curMaxValue); }
    float CurMinValue() const { return Rounded(curMinValue); }
    void SetMax(float input, bool sendCallback = true);
    void SetMin(float input, bool sendCallback = true);
    // In parts of the way between the limits.
    float NomalizedCurMaxValue() const { return PartOf(CurMaxValue()); }
    float NomalizedCurMinValue() const { return PartOf(CurMinValue()); }
    void SetNomalizedCurMaxValue(float part) { SetMax(ValueAt(part)); }
    void SetNomalizedCurMinValue(float part) { SetMin(ValueAt(part)); }
    float ClampValue(float input) const;
    Handlers<float> onMaxValueChanged, onMinValueChanged;

    RangeSlider_Axis axis{};
    Ref<SceneObject> BackGround;   // the track
    Ref<RectTransform> m_FillRect; // its parent is the room it has, as for the handles
    Ref<RectTransform> m_Rect_maxHandle, m_Rect_minHandle;
    float m_f_MaxValue = 1, m_f_MinValue = 0;
    bool m_WholeNumbers = false;
    float curMaxValue = 0, curMinValue = 0;
    float HandleOffset = 0.3f; // keeps the handles apart, in parts of the track, while both ends are the same

    void UpdateVisuals();
    void OnPointerDown(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;

    RangeSlider() : Control(Steps::None) {}

protected:
    void Enabled() override;

private:
    bool MayDrag(const PointerData& pointer) const;
    void UpdateDrag(const PointerData& pointer);
    void MoveRange(float by);
    float Rounded(float value) const;
    float PartOf(float value) const;
    float ValueAt(float part) const;
    RectTransform* RoomOf(const Ref<RectTransform>& part) const; // null without one
};
