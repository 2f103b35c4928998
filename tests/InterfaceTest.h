// The base of tests that press, drag and type: a canvas of 1920 x 1080 units on a screen of that size.
#pragma once

#include "EngineTest.h"

#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"

class InterfaceTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        Screen = SceneObject::Create("Canvas")->AddComponent<Canvas>();
    }

    // An object with a picture, its lower left corner at `area` from that of its parent.
    Ref<SceneObject> Box(const std::string& name, const Rect& area, Ref<SceneObject> parent = nullptr) {
        Ref<RectTransform> box = RectTransform::Create(name, parent ? parent : Ref<SceneObject>(&Screen->Object()));
        box->SetAnchor({0, 0});
        box->SetPivot({0, 0});
        box->SetAnchoredPosition({area.X, area.Y});
        box->SetMeasuredSize({area.Width, area.Height});
        box->Object().AddComponent<Image>();
        return &box->Object();
    }
    template <typename T>
    Ref<T> Make(const std::string& name, const Rect& area, Ref<SceneObject> parent = nullptr) {
        return Box(name, area, std::move(parent))->template AddComponent<T>();
    }

    Ref<Canvas> Screen;
};
