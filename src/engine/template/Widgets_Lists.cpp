// Makes scroll views: the visible part, the content that moves in it, the thin bar beside it, and the fading at its
// ends.
#include "engine/template/Widgets.h"

#include "engine/template/Placement.h"
#include "engine/template/Templates_Known.h"
#include "engine/ui/Image.h"
#include "engine/ui/Mask.h"
#include "engine/ui/PageScroller.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Scrollbar.h"
#include "engine/ui/SizeFitter.h"
#include "engine/ui/WholeRows.h"

// Builds three nested objects: the outer one with the ScrollView, a masked Viewport, and Content,
// which the ScrollView moves. Rows belong in scroll.Content, not directly in the returned outer
// object. There is no bar or fade yet; FitOutList adds them and relies on the Viewport and the
// direction set here.
Ref<SceneObject> MakeScroll(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent,
                            const LayoutEntry& entry, const ClassInfo& kind) {
    Ref<SceneObject> object = builder.MakeObject(name, parent, entry);
    if (entry.Has("sprite"))
        DressImage(*object, entry, 0);
    else if (entry.IsOn("touch", true)) // otherwise the player can only move it by touching its rows
        MakeTouchable(*object);
    // The cast isn't checked, so `kind` must be ScrollView or a class derived from it.
    ScrollView& scroll = static_cast<ScrollView&>(object->AddUnfilled(kind));
    Ref<SceneObject> view = builder.MakeObject("Viewport", object);
    AddUnfilled<Mask>(view);
    // A PageScroller moves sideways whatever along= says; another kind does so only with
    // along=row. Exactly one direction is on.
    bool across = kind.IsA(typeid(PageScroller)) || entry.Get("along") == "row";
    scroll.Horizontal = across;
    scroll.Vertical = !across;
    Ref<SceneObject> content = builder.MakeObject("Content", view);
    auto rectangle = content->GetComponent<RectTransform>();
    if (across) // as high as the view; begins at its left side
        rectangle->SetAnchors({0, 0}, {0, 1});
    else // as wide as the view; begins at its top
        rectangle->SetAnchors({0, 1}, {1, 1});
    // The top left corner is where both kinds of content begin. With the pivot there, content that
    // grows extends to the right or down and its start stays in place.
    rectangle->SetPivot({0, 1});
    rectangle->SetAnchoredPosition({0, 0});
    // Across the movement, zero over the anchors means exactly the view's size. Along it the
    // anchors meet, so the length is 0 until the fitter sets it.
    rectangle->SetSizeOverAnchors({0, 0});
    // The content gets an entry of its own with just the attributes that arrange rows. Others,
    // such as sprite=, count only for the outer object.
    LayoutEntry lines;
    lines.Name = across ? "row" : "column";
    for (const char* kept : {"gap", "pad", "columns", "cell", "layout"})
        if (entry.Has(kept)) lines.Attributes.Set(kept, entry.Get(kept));
    ArrangeChildren(*content, lines);
    // Only the length in the direction of movement follows the rows; the other is left to the
    // anchors.
    SizeFitter& fitter = AddUnfilled<SizeFitter>(content);
    if (across)
        fitter.SetFit(SizeFitter::Fit::Preferred, SizeFitter::Fit::None);
    else
        fitter.SetFit(SizeFitter::Fit::None, SizeFitter::Fit::Preferred);
    scroll.Viewport = view->GetComponent<RectTransform>();
    scroll.Content = rectangle;
    if (!entry.Has("flex")) SuggestSize(*object, entry, 400, 300);
    return object;
}

namespace {
// A picture along an edge of the view, under which the rows fade out while the list goes on there.
struct FadeLook {
    const char* Sprite;
    Vector2 AnchorMin, AnchorMax, Pivot;
};
constexpr FadeLook LeftFade{"Scroll_Fade_Left", {0, 0}, {0, 1}, {0, 0.5f}},
    RightFade{"Scroll_Fade_Right", {1, 0}, {1, 1}, {1, 0.5f}}, TopFade{"Scroll_Fade_Top", {0, 1}, {1, 1}, {0.5f, 1}},
    BottomFade{"Scroll_Fade_Bottom", {0, 0}, {1, 0}, {0.5f, 0}};

Ref<Image> MakeFade(TemplateBuilder& builder, const std::string& name, SceneObject& view, const FadeLook& look) {
    const Ref<SceneObject> edge = builder.MakeObject(name, &view);
    const auto box = edge->GetComponent<RectTransform>();
    box->SetAnchors(look.AnchorMin, look.AnchorMax);
    box->SetPivot(look.Pivot);
    box->SetAnchoredPosition({});
    Image& fade = AddUnfilled<Image>(edge);
    fade.SetSpriteName(look.Sprite);
    // Otherwise the fade would take touches meant for the rows under it.
    fade.TakesTouches = false;
    edge->SetActive(false);
    return &fade;
}

void AddScrollbar(TemplateBuilder& builder, const Ref<SceneObject>& list, ScrollView& scroll) {
    constexpr float Away = 3, Short = 6;
    const bool across = scroll.Horizontal;
    Ref<SceneObject> object = builder.MakeObject("Scrollbar", list);
    auto track = object->GetComponent<RectTransform>();
    if (across) { // the bar is below the list
        track->SetAnchors({0, 0}, {1, 0});
        // The bar lies outside the list: it starts 3 units below it and ends 6 units short at both
        // sides, so under a list 300 wide it is 288 long.
        track->SetOffsetMin({Short, -Away - Scrollbar::Breadth});
        track->SetOffsetMax({-Short, -Away});
    } else { // the bar is to the right of the list
        track->SetAnchors({1, 0}, {1, 1});
        track->SetOffsetMin({Away, Short});
        track->SetOffsetMax({Away + Scrollbar::Breadth, -Short});
    }
    AddUnfilled<Image>(object).SetSpriteName("Scroll_Track");
    Ref<SceneObject> handle = builder.MakeObject("Handle", object);
    AddUnfilled<Image>(handle).SetSpriteName("Scroll_Handle");
    Scrollbar& bar = AddUnfilled<Scrollbar>(object);
    bar.Direction = across ? Towards::Right : Towards::Up;
    bar.Handle = handle->GetComponent<RectTransform>();
    if (across)
        scroll.HorizontalBar = &bar;
    else
        scroll.VerticalBar = &bar;
}
} // namespace

void FitOutList(TemplateBuilder& builder, const Ref<SceneObject>& list) {
    ScrollView& scroll = *list->GetComponent<ScrollView>();
    AddScrollbar(builder, list, scroll);
    FadeOutEnds(builder, list, scroll.Viewport->Object(), scroll.Horizontal);
}
// WholeRows sits on the list, but the fades go into `view`, whose edges their anchors follow. Near
// is the left or top end, far the right or bottom.
void FadeOutEnds(TemplateBuilder& builder, const Ref<SceneObject>& list, SceneObject& view, bool across) {
    WholeRows& rows = AddUnfilled<WholeRows>(list);
    rows.NearFade = MakeFade(builder, "NearFade", view, across ? LeftFade : TopFade);
    rows.FarFade = MakeFade(builder, "FarFade", view, across ? RightFade : BottomFade);
}
