// An item on the pages of the emblem window. Whoever holds it down sees its details. (EmblemItemPage.cpp)
#pragma once

#include "ui/framework/ListItem.h"

class EmblemItemPage;
class Image;
class ItemIcon_New;
class ItemLiveData_New;
class Text;

class ListItem_Emblem_Equip : public ListItem {
public:
    // item: null for an empty cell.
    void Init(const Ref<EmblemItemPage>& page, const std::shared_ptr<ItemLiveData_New>& item);
    void ClickListItem() override;

    std::shared_ptr<ItemLiveData_New> liveData;
    Ref<ItemIcon_New> itemIcon;
    Ref<Image> _Image_Time; // a gauge that fills while the row is held down
    Ref<SceneObject> _Image_Blur, _Image_Lock;
    Ref<Text> _Text_SuccessionItem;

private:
    Ref<EmblemItemPage> owner;
};
