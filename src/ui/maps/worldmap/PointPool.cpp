/*
 * Keeps numbered marks in two collections: list_PointPool owns each mark that was made, and
 * dic_PointPool holds those now shown. Pool takes a hidden mark, recognised by Index -1, or copies
 * the template if none is free.
 */
#include "ui/maps/worldmap/PointPool.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"

COMPONENT(PointObject, Component, FIELDS(Image_This, Text_This), ACTIONS())
COMPONENT(PointPool, Component, FIELDS(OrignPointObject), ACTIONS())

void PointObject::Show(Vector2 vector, int iIndex, float fScale) {
    Index = iIndex;
    Object().Rectangle()->SetAnchoredPosition(vector);
    Object().SetLocalScale({fScale, fScale, 1});
    WriteText(Text_This, std::to_string(iIndex));
    Object().SetActive(true);
}
void PointObject::Hide() {
    Index = -1;
    Object().SetActive(false);
}

void PointPool::Pool(Vector2 vector, int iIndex, float fScale) {
    if (dic_PointPool.Contains(iIndex)) return Log::Info("같은 인덱스를 생성하려고 해서 리턴처리");
    const auto hidden =
        std::ranges::find_if(list_PointPool, [](const Ref<PointObject>& each) { return each->Index == -1; });
    const Ref<PointObject> mark = hidden != list_PointPool.end() ? *hidden : CreatePointObject();
    mark->Show(vector, iIndex, fScale);
    dic_PointPool.Add(iIndex, mark);
}
Ref<PointObject> PointPool::CreatePointObject() {
    const Ref<SceneObject> made = SceneObject::Copy(&OrignPointObject->Object(), &Object());
    // The mark joins the list further down, hence the + 1: the first one is Point_1.
    made->SetName(fmt::format("Point_{}", list_PointPool.Count() + 1));
    const Ref<PointObject> mark = made->GetComponent<PointObject>();
    // Sets Index to -1 and hides the copy until Show gives it a number.
    mark->Hide();
    list_PointPool.Add(mark);
    return mark;
}
void PointPool::ClearPool() {
    // Both steps belong together: a number left in the dictionary would block Pool, and a mark
    // that isn't hidden couldn't be used again.
    dic_PointPool.Clear();
    for (const Ref<PointObject>& mark : list_PointPool) mark->Hide();
}
