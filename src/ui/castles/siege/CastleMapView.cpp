/*
 * Zooms the map of a castle and turns tiles into places on its picture. The buttons choose a
 * ZoomType, and SetZoomUI replaces a running zoom with a new routine that resizes the picture and
 * its marks together. Dragging is off during the zoom and comes back only if the map is then
 * larger than the view. Derived classes supply the marks and the point to centre on, and use the
 * methods for places to set their marks.
 */
#include "ui/castles/siege/CastleMapView.h"

#include "engine/Assets.h"
#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "map/GroupPicture.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/MapPicture.h"
#include "protocol/enums/Maps.h"
#include "ui/maps/MapZoom.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(CastleMapView, Component, FIELDS(LocalContainer, Image_Map, Image_ZomeBtn, rect_MyPoint),
          ACTIONS(ClickZoom, PlusZoom, MinusZoom))

using Zoom = ::ZoomType;

CastleMapView::CastleMapView() : Component(Steps::None), ZoomType(Zoom::reduce) {}

void CastleMapView::Created() {
    MapZoom::PaintButtons(Image_ZomeBtn, ZoomType);
    if (!Image_Map) return;
    // If no picture is found under that name, the one from the layout stays.
    if (const auto picture = MapPicture::Find(Image_Map->SpriteName())) Image_Map->SetSprite(picture);
}

// --- Zooming

void CastleMapView::GoToStep(int step) {
    // Steps beyond either end are ignored: with three steps, PlusZoom at step 2 asks for step 3
    // and nothing changes.
    if (step < 0 || step >= std::ssize(MapZoom::Steps)) return;
    ZoomType = MapZoom::Steps[step];
    SetZoomUI();
}
void CastleMapView::ClickZoom(int zoom) {
    ZoomType = Zoom{zoom};
    SetZoomUI();
}
void CastleMapView::PlusZoom() {
    GoToStep(MapZoom::StepOf(ZoomType) + 1);
}
void CastleMapView::MinusZoom() {
    GoToStep(MapZoom::StepOf(ZoomType) - 1);
}

void CastleMapView::SetZoomUI() {
    MapZoom::PaintButtons(Image_ZomeBtn, ZoomType);
    LetDrag(false); // a map that is still smaller than the view would be pulled aside
    // Two routines would pull the same scale in different directions. The new one starts from the
    // size that the old one had reached.
    Stop(ZoomRoutine);
    // The number of the ZoomType is itself the scale of the picture. While the object is hidden no
    // routine starts; the step is remembered, but the size changes only when SetZoomUI runs again
    // in view.
    if (Object().ActiveInHierarchy())
        Start(ZoomRoutine, ZoomOverSeconds(static_cast<float>(ToInt(ZoomType)), 0.25f, GetScaleLerp()));
}
void CastleMapView::LetDrag(bool on) {
    const auto drag = LocalContainer->Object().GetComponentInParent<ScrollView>();
    if (!drag) return;
    drag->Content = LocalContainer;
    drag->SetEnabled(on);
}
float CastleMapView::GetScaleLerp() const {
    // Tesst_fscale must follow the order of MapZoom::Steps, with an entry for each step.
    return Tesst_fscale[MapZoom::StepOf(ZoomType)];
}

Routine CastleMapView::ZoomOverSeconds(float end, float seconds, float scaleOfMarks) {
    const auto scale = [](SceneObject& object, float to) { object.SetLocalScale({to, to, 1}); };
    const float start = LocalContainer->Object().LocalScale().X;
    List<Marks> groups = ZoomedMarks();
    if (rect_MyPoint) groups.Add({{&rect_MyPoint->Object()}, std::nullopt});
    // The starting sizes must be fixed before the first scaleAll, which changes the very sizes
    // they are read from.
    for (Marks& marks : groups)
        if (!marks.From) marks.From = marks.Objects.Empty() ? 1 : marks.Objects[0]->LocalScale().X;
    // At the smallest zoom the whole map is visible and stays in the middle. At the others the player can drag it, and
    // what he sees in the middle stays there.
    constexpr float Whole = 1;
    // A place 100 to the right of the picture's middle lies 200 to the right at scale 2, so the
    // picture moves 200 to the left; hence the factor -end.
    const Vector2 from = LocalContainer->AnchoredPosition(),
                  to = end <= Whole ? Vector2() : MapZoom::MiddleOfView(*LocalContainer, Focus()) * -end;
    const auto scaleAll = [&](float part) {
        scale(LocalContainer->Object(), std::lerp(start, end, part));
        LocalContainer->SetAnchoredPosition(Vector2::Lerp(from, to, part));
        for (const Marks& marks : groups)
            for (const Ref<SceneObject>& mark : marks.Objects)
                if (mark) scale(*mark, std::lerp(*marks.From, scaleOfMarks, part));
    };
    for (float elapsed = 0; elapsed < seconds; elapsed += Clock::FrameTime()) {
        scaleAll(elapsed / seconds);
        co_await EndOfFrame();
    }
    // The loop stops short of the end: with frames of 0.1 seconds and a duration of 0.25 it draws
    // the parts 0, 0.4 and 0.8. This call sets the exact final size and place.
    scaleAll(1);
    LetDrag(end > Whole);
}

// --- Places

Vector2 CastleMapView::GetExchangePos(int posX, int posY, int Mapindex, int InnerMapIndex) const {
    const auto map = Game().mapManage->GetMapInfo(Mapindex);
    // An unknown map or inner map gives the zero point, the picture's lower left corner.
    if (!map || !map->InnerMapInfo_.Has(InnerMapIndex)) return {};
    const GroupPicture picture(*map, map->InnerMapInfo_[InnerMapIndex].i_Group);
    return picture.PlaceOf(posX, posY, LocalContainer->MeasuredSize());
}

bool CastleMapView::IsMapOfPlayer(int map) {
    return map == Game().MyMapIndex;
}
void CastleMapView::PlaceOwnMark(int map) {
    const Ref<PC> own = OwnCharacter();
    ShowPart(rect_MyPoint, own != nullptr);
    // The inner map is taken from where the player is now, so the given map must be the one he is
    // on.
    if (own)
        rect_MyPoint->SetAnchoredPosition(GetExchangePos(own->finaltilexy.X, own->finaltilexy.Y, map, Game().MyMapNum));
}
