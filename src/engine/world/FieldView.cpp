#include "engine/world/FieldView.h"

#include "engine/draw/Painter.h"
#include "engine/world/Camera.h"

namespace {
FieldView::Counts counts;
}

void FieldView::Draw(Painter& painter) {
    counts = {};
    Ref<Camera> camera = Camera::Main();
    painter.Begin();
    painter.Clear(camera ? camera->Background : Color::Black);
}

const FieldView::Counts& FieldView::Drawn() {
    return counts;
}
