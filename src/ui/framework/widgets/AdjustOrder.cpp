/*
 * Sorts an object relative to the canvas around it, by adding targetOrder to that canvas's order
 * and taking over its layer. AdjustCanvasOrder does so at the start and at each call of SetOrder,
 * AdjustLayerOrder only at the start. If either side is missing, nothing changes.
 */
#include "ui/framework/widgets/AdjustOrder.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/Canvas.h"
#include "engine/world/Renderer.h"

COMPONENT(AdjustCanvasOrder, Component, FIELDS(targetOrder), ACTIONS(SetOrder))
COMPONENT(AdjustLayerOrder, Component, FIELDS(targetOrder), ACTIONS())
OPTIONAL(AdjustCanvasOrder, SetOrder) // for layouts

static Ref<Canvas> CanvasAround(const Ref<SceneObject>& object) {
    Ref<Canvas> canvas = object ? Canvas::Of(*object) : nullptr;
    if (!canvas) Log::Error("can't find canvas in parent");
    return canvas;
}

void AdjustCanvasOrder::SetOrder() {
    // The search begins at the parent, so that the object's own canvas isn't taken for the one
    // around it.
    const Ref<Canvas> around = CanvasAround(Object().Parent()), own = Canvas::At(Object());
    if (!around || !own) return;
    own->SetOverridesSorting(true);
    // Around a canvas of order 10, a targetOrder of 3 gives 13. Repeated calls don't add up, as
    // the own order isn't read.
    own->SetSortingOrder(around->SortingOrder() + targetOrder);
    own->SetSortingLayer(around->SortingLayer());
}

void AdjustLayerOrder::Started() {
    const Ref<Canvas> around = CanvasAround(&Object());
    const Ref<Renderer> effect = GetComponent<Renderer>();
    if (!around || !effect) return;
    effect->SortingOrder = around->SortingOrder() + targetOrder;
    effect->SortingLayer = around->SortingLayer();
}
