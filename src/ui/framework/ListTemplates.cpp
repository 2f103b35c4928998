/*
 * Builds the inside of a list from its layout entry: a masked view, the content in it, a
 * ScrollView unless the list moves by itself, and one row as a template. Register only stores a
 * maker for the list's type. When the maker runs, it fills a ListParts step by step, and `take`
 * gets it last, when all parts that could be made are there. GiveTo is the usual way to copy them
 * into a RecyclingList.
 */
#include "ui/framework/ListTemplates.h"

#include "engine/template/Placement.h"
#include "engine/template/TemplateBuilder.h"
#include "engine/template/Widgets.h"
#include "engine/ui/ActionBinding.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/NestScrollRect.h"
#include "ui/framework/RecyclingList.h"

namespace {
// T must be a class that ClassInfo knows, as the result of Find is dereferenced at once.
template <typename T>
T& Add(const Ref<SceneObject>& object) {
    return static_cast<T&>(object->AddUnfilled(*ClassInfo::Find(typeid(T))));
}

Ref<RectTransform> Box(TemplateBuilder& builder, const std::string& name, const Ref<SceneObject>& parent) {
    return builder.MakeObject(name, parent)->GetComponent<RectTransform>();
}

void MakeRow(ListParts& parts, bool across) {
    std::string name = parts.Entry.Get("row");
    const ClassInfo* type = ClassInfo::Find(name);
    if (!type || !type->Make) {
        // A list that code creates, without a line in a layout, may have no rows.
        if (parts.Entry.Line > 0)
            Log::Error("The list {} (line {} of its layout) needs row= with the class of its rows, not \"{}\"",
                       parts.Entry.Name, parts.Entry.Line, name);
        return;
    }
    Ref<SceneObject> content = &parts.Content->Object();
    parts.RowObject = parts.Builder.MakePart(*type, name, content, {});
    if (!parts.RowObject) return;
    const std::vector<LayoutEntry>* layout = Templates::FindLayout(name);
    // This is a copy, since a sprite may be set in it below. The first entry of the row's layout
    // describes the row itself.
    LayoutEntry look = layout ? layout->front() : LayoutEntry();
    // Lists that move by themselves count as scrolling down here, so for them the width decides.
    parts.RowFills = !look.Has("size") && !look.Has(across ? "height" : "width");
    auto rectangle = parts.RowObject->GetComponent<RectTransform>();
    const Vector2 size = SizeInEntry(look);
    rectangle->SetAnchor({0, 1});
    rectangle->SetPivot({1, 0}); // RecyclingList positions rows by their lower right corner
    constexpr Vector2 Usual{400, 96};
    // Each side is chosen separately: a size of {0, 80} becomes 400 by 80.
    rectangle->SetMeasuredSize({size.X > 0 ? size.X : Usual.X, size.Y > 0 ? size.Y : Usual.Y});
    if (!parts.RowObject->GetComponent<Graphic>()) {
        if (!look.Has("sprite")) look.Attributes.Set("sprite", "Panel_Row");
        DressImage(*parts.RowObject, look, 0);
    }
    parts.Row = parts.RowObject->GetComponent<ListItem>();
    // If the class isn't a ListItem, RowObject stays set but Row is null: a press is bound to
    // nothing, and GiveTo leaves list_ListItem as it was.
    if (!parts.Row) return;
    Ref<Button> button = parts.RowObject->GetComponent<Button>();
    if (!button) button = &Add<Button>(parts.RowObject);
    BindAction(button->OnClick, parts.Row, "ClickListItem");
}
} // namespace

void ListParts::GiveTo(RecyclingList& list) const {
    list.ScrollRect = Scroll;
    list.ViewPort = View;
    list.Content = Content;
    if (Row) list.list_ListItem = {Row};
    // Without gap= in the entry, the list keeps the spacing it already has.
    list.fSpacing = Entry.Number("gap", list.fSpacing);
    list.AddExpandLine = 1;
    list.RowsFill = RowFills;
}

void ListTemplates::Register(const std::type_info& list, Moves moves, Take take) {
    // The maker runs later than Register, so it holds its own copies of `moves` and `take`.
    Templates::SetMaker(list, [moves, take](TemplateBuilder& builder, Component& made, const LayoutEntry& entry) {
        Ref<SceneObject> object = &made.Object();
        if (!object->GetComponent<Graphic>()) {
            if (entry.Has("sprite"))
                DressImage(*object, entry, 0);
            else
                MakeTouchable(*object); // so that the player can also drag the gaps between the rows
        }
        ListParts parts{.Builder = builder, .Entry = entry, .View = Box(builder, "Viewport", object)};
        Add<Mask>(Ref<SceneObject>(&parts.View->Object()));
        parts.Content = Box(builder, "Content", &parts.View->Object());
        bool across = moves == Moves::Across;
        // Down gives the anchors {0, 1} and {1, 1}, the whole top edge of the view; Across gives
        // {0, 0} and {0, 1}, its whole left edge. With a size of zero over them, the content is as
        // wide, or as high, as the view and has no length yet.
        parts.Content->SetAnchors({0, across ? 0.f : 1}, {across ? 0.f : 1, 1});
        parts.Content->SetPivot({0, 1});
        parts.Content->SetAnchoredPosition({});
        parts.Content->SetSizeOverAnchors({});
        if (moves != Moves::ByItself) {
            // The search starts at the parent, so it finds only a ScrollView around this list. A
            // list that scrolls down inside another one gets a NestScrollRect.
            const bool isInside = object->Parent() && object->Parent()->GetComponentInParent<ScrollView>();
            ScrollView& scroll = isInside && !across ? Add<NestScrollRect>(object) : Add<ScrollView>(object);
            scroll.Horizontal = across;
            scroll.Vertical = !across;
            scroll.Viewport = parts.View;
            scroll.Content = parts.Content;
            FitOutList(parts.Builder, object);
            BindAction(scroll.OnChanged, &made, "InfinitScrollOnValueChanged");
            parts.Scroll = &scroll;
        }
        // The row becomes a child of the content, so this has to come after the content is made,
        // and before `take`, which may read Row and RowFills.
        MakeRow(parts, across);
        take(parts, made);
    });
}
