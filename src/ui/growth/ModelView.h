// A figure in a window. It stands on a turntable that a drag turns; a press lets it move.
#pragma once

#include "engine/ui/Graphic.h"
#include "engine/ui/PointerHandlers.h"

class ModelSocket;
enum class Facing;

class ModelView : public Graphic {
public:
    virtual void SetShown(bool on);
    // They exist only once it has been shown in the game; none before.
    Ref<ModelSocket> AppearanceModelSocket;
    Ref<SceneObject> Turntable; // holds it

    void Draw(Painter& painter, Vector2 size) override;

    explicit ModelView(Steps steps = Steps::EveryFrame) : Graphic(steps) {}

protected:
    void Step() override;
    void Destroyed() override;
    Facing Direction() const; // where it looks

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

    float fRotationSpeed = 0.5f; // degrees for each pixel

    RotateObjToDrag() : Component(Steps::None) {}

private:
    Vector2 _LastDragPosition;
    bool _bIsDragging = false;
    bool _IsClick = true; // the press that ends a drag counts for nothing
    float _ClickCoolTime = 0;
};
