// Lists what is in goods of the cash shop.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class ScrollView;
class Text;
struct GoodsContent;

// One thing in a package or box. A press shows an item's details. Boxes also have a magnifying glass, which lists what
// is in them.
class ListItem_GoodsDetail : public ListItem {
public:
    void Show(const GoodsContent& content, bool canLookInside);
    void ClickListItem() override;
    void OnClickItemDetailInfo();

    Ref<Text> Text_Name;
    Ref<Image> Image_Icon;
    Ref<SceneObject> MagnifyingGlass;
};

// Shows each thing in a row; missing rows are copied from the first one. canLookInside: boxes get a magnifying glass.
void ShowContents(List<Ref<ListItem_GoodsDetail>>& rows, const List<GoodsContent>& contents, bool canLookInside);

class Control_GoodsView : public UICon {
public:
    using UICon::Open;
    void Open(int index);
    void Close() override;

    List<Ref<ListItem_GoodsDetail>> list_GoodsDetail;
    Ref<ScrollView> _scrollRect;
};
