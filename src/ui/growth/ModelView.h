// A figure in a window. It stands on a turntable that the player can turn by dragging. When he presses the figure, it
// moves.
#pragma once

#include "engine/ui/Graphic.h"
#include "engine/ui/PointerHandlers.h"

class ModelSocket;
enum class Facing;

class ModelView : public Graphic {
public:
    virtual void SetShown(bool on); // shows the figure, or hides it
    // Both are null until the figure has been shown for the first time.
    Ref<ModelSocket> AppearanceModelSocket;
    Ref<SceneObject> Turntable; // the figure stands on it

    void Draw(Painter& painter, Vector2 size) override;

    explicit ModelView(Steps steps = Steps::EveryFrame) : Graphic(steps) {}

protected:
    void Step() override;
    void Destroyed() override;
    Facing Direction() const; // the direction in which the figure looks

private:
    int drawnStep = 0;
};

class RotateObjToDrag : public Component,
                        public BeginDragHandler,
                        public DragHandler,
                        public EndDragHandler,
                        public PointerClickHandler {
public:
    void OnBeginDrag(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;
    void OnEndDrag(PointerData& pointer) override;
    void OnPointerClick(PointerData& pointer) override;

    float fRotationSpeed = 0.5f; // degrees for each pixel that the pointer moves

    RotateObjToDrag() : Component(Steps::None) {}

private:
    Vector2 _LastDragPosition;
    bool _bIsDragging = false;
    bool _IsClick = true;     // false after a drag: the next press only makes it true again
    float _ClickCoolTime = 0; // until then (Clock::RealTime) a press does nothing
};
