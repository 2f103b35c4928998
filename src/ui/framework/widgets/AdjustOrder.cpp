#include "ui/framework/widgets/AdjustOrder.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/world/Renderer.h"

COMPONENT(AdjustCanvasOrder, Component, FIELDS(targetOrder), ACTIONS(SetOrder))
COMPONENT(AdjustLayerOrder, Component, FIELDS(targetOrder), ACTIONS())

static Ref<Canvas> Around(const Ref<SceneObject>& object) {
    Ref<Canvas> canvas = object ? Canvas::Of(*object) : nullptr;
    if (!canvas) Log::Error("can't find canvas in parent");
    return canvas;
}

void AdjustCanvasOrder::SetOrder() {
    const Ref<Canvas> around = Around(Object().Parent()), own = Canvas::At(Object());
    if (!around || !own) return;
    own->SetOverridesSorting(true);
    own->SetSortingOrder(around->SortingOrder() + targetOrder);
    own->SetSortingLayer(around->SortingLayer());
}

void AdjustLayerOrder::Started() {
    const Ref<Canvas> around = Around(&Object());
    const Ref<Renderer> drawn = GetComponent<Renderer>();
    if (!around || !drawn) return;
    drawn->SortingOrder = around->SortingOrder() + targetOrder;
    drawn->SortingLayer = around->SortingLayer();
}
