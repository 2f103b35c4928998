// An item on the pages of the emblem window. Whoever holds it down sees its details.
#pragma once

#include "ui/framework/ListItem.h"

class EmblemItemPage;
class Image;
class ItemIcon_New;
class ItemLiveData_New;
class Text;

class ListItem_Emblem_Equip : public ListItem {
public:
    void Init(const Ref<EmblemItemPage>& page, const std::shared_ptr<ItemLiveData_New>& item); // none: an empty cell
    void ClickListItem() override;
    void ShowItemDetail() {} // its details have opened: unlike other rows it adds nothing to them

    std::shared_ptr<ItemLiveData_New> liveData;
    Ref<ItemIcon_New> itemIcon;
    Ref<Image> _Image_Time; // how long it has been held
    Ref<SceneObject> _Image_Blur, _Image_Lock;
    Ref<Text> _Text_SuccessionItem;

private:
    Ref<EmblemItemPage> owner;
};
