// A mount in a window. It stands on a turntable that a drag turns; a press lets it move.
#pragma once

#include "engine/ui/Graphic.h"
#include "engine/ui/PointerHandlers.h"

class ModelSocket;

class MountView : public Graphic {
public:
    void SetShown(bool on);
    // The sockets exist only while it is shown in the game; none otherwise.
    Ref<ModelSocket> AppearanceModelSocket, FlagModelSocket;
    Ref<SceneObject> Turntable; // holds both

    void Draw(Painter& painter, Vector2 size) override;

    explicit MountView(Steps steps = Steps::EveryFrame) : Graphic(steps) {}

protected:
    void Step() override;
    void Destroyed() override;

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
