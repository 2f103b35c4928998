// Lists what is in goods of the cash shop.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class ScrollView;
class Text;
struct GoodsContent;

// One thing that goods or boxes hold. A press shows the details of an item; boxes have a glass that looks inside.
class ListItem_GoodsDetail : public ListItem {
public:
    void Show(const GoodsContent& content, bool canLookInside);
    void ClickListItem() override;
    void OnClickItemDetailInfo();

    Ref<Text> Text_Name;
    Ref<Image> Image_Icon;
    Ref<SceneObject> MagnifyingGlass;
};

// Fills the rows with it; the first is the pattern for those that lack.
void ShowContents(List<Ref<ListItem_GoodsDetail>>& rows, const List<GoodsContent>& contents, bool canLookInside);

class Control_GoodsView : public UICon {
public:
    using UICon::Open;
    void Open(int index);
    void Close() override;

    List<Ref<ListItem_GoodsDetail>> list_GoodsDetail;
    Ref<ScrollView> _scrollRect;
};
