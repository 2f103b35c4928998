#include "ui/framework/widgets/DualHandleSlider.h"

#include "engine/Numbers.h"
#include "engine/template/Optional.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"

COMPONENT(DualHandleSlider, Component,
          FIELDS(background, fill, handleMin, handleMax, _Text_MinValue, _Text_MaxValue, _StepCon, _minValue,
                 _maxValue),
          ACTIONS(ClickMinValue, ClickMaxValue, SetReset))
OPTIONAL(DualHandleSlider, ClickMinValue, ClickMaxValue) // for layouts to bind

void DualHandleSlider::Started() {
    rangeMax = static_cast<float>(std::max(Game().MAX_REINFORCEMENT() - 1, 1));
    int steps = std::min(_StepCon.Count(), static_cast<int>(rangeMax) + 1);
    for (int i = 0; i < _StepCon.Count(); ++i) {
        _StepCon[i]->SetActive(i < steps);
        if (auto mark = _StepCon[i]->GetComponent<RectTransform>(); mark && i < steps)
            mark->SetAnchoredPosition({ConvertValueToPosition(static_cast<float>(i)), mark->AnchoredPosition().Y});
    }
    SetValue(TruncateToInt<int>(_minValue), TruncateToInt<int>(_maxValue));
}

void DualHandleSlider::SetValue(int minVal, int maxVal) {
    float a = std::clamp(static_cast<float>(minVal), rangeMin, rangeMax);
    float b = std::clamp(static_cast<float>(maxVal), rangeMin, rangeMax);
    _minValue = std::min(a, b);
    _maxValue = std::max(a, b);
    UpdateHandles();
}
void DualHandleSlider::SetReset() {
    SetValue(TruncateToInt<int>(rangeMin), TruncateToInt<int>(rangeMax));
}
void DualHandleSlider::ClickMinValue(int iValue) {
    SetValue(RoundToInt(_minValue + iValue), RoundToInt(_maxValue));
}
void DualHandleSlider::ClickMaxValue(int iValue) {
    SetValue(RoundToInt(_minValue), RoundToInt(_maxValue + iValue));
}

float DualHandleSlider::ConvertValueToPosition(float value) const {
    float width = background->Width();
    return width * (Clamp01((value - rangeMin) / std::max(rangeMax - rangeMin, 1.f)) - 0.5f);
}
float DualHandleSlider::ConvertPositionToValue(float x) const {
    return rangeMin + (rangeMax - rangeMin) * Clamp01(x / std::max(background->Width(), 1.f) + 0.5f);
}

void DualHandleSlider::UpdateHandles() {
    _minValue = RoundHalfEven(_minValue);
    _maxValue = RoundHalfEven(_maxValue);
    float height = handleMax->AnchoredPosition().Y;
    handleMin->SetAnchoredPosition({ConvertValueToPosition(_minValue), height});
    handleMax->SetAnchoredPosition({ConvertValueToPosition(_maxValue), height});
    _Text_MinValue->SetText(ToText(RoundToInt(_minValue + 1)));
    _Text_MaxValue->SetText(ToText(RoundToInt(_maxValue + 1)));
    UpdateFill();
}

void DualHandleSlider::UpdateFill() {
    float from = handleMin->AnchoredPosition().X, to = handleMax->AnchoredPosition().X;
    fill->SetAnchoredPosition({(from + to) / 2, fill->AnchoredPosition().Y});
    fill->SetWidth(std::abs(to - from));
}

void DualHandleSlider::OnPointerDown(PointerData& pointer) {
    std::optional<Vector2> point = background->ToLocalPoint(pointer.Position);
    if (handleMin->Contains(pointer.Position))
        _currentDraggedHandle = handleMin;
    else if (handleMax->Contains(pointer.Position) || !point)
        _currentDraggedHandle = handleMax;
    else {
        float x = point->X - background->Area().Center().X;
        bool isNearMin = std::abs(x - handleMin->AnchoredPosition().X) < std::abs(x - handleMax->AnchoredPosition().X);
        _currentDraggedHandle = isNearMin ? handleMin : handleMax;
    }
    OnDrag(pointer);
}

void DualHandleSlider::OnDrag(PointerData& pointer) {
    std::optional<Vector2> point = background->ToLocalPoint(pointer.Position);
    if (!_currentDraggedHandle || !point) return;
    bool isMin = _currentDraggedHandle == handleMin;
    const Ref<RectTransform>& other = isMin ? handleMax : handleMin;
    float half = background->Width() / 2, x = std::clamp(point->X - background->Area().Center().X, -half, half);
    // The handles stay a unit apart; one that is pushed against the other hands the drag over.
    float limit = other->AnchoredPosition().X + (isMin ? -1 : 1);
    bool isAtLimit = isMin ? x >= limit : x <= limit;
    if (isAtLimit) x = limit;
    _currentDraggedHandle->SetAnchoredPosition({x, _currentDraggedHandle->AnchoredPosition().Y});
    (isMin ? _minValue : _maxValue) = ConvertPositionToValue(x);
    if (isAtLimit) _currentDraggedHandle = other;
    UpdateFill();
}

void DualHandleSlider::OnPointerUp(PointerData&) {
    _currentDraggedHandle = nullptr;
    UpdateHandles();
}
