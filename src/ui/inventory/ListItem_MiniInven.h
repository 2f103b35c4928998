// A row of the small inventory: something that can be picked, or in grey what the player lacks. Where it is a material
// that is used up with some effect, the row says which.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class ItemIcon_New;
class ItemLiveData_New;
class Text;

class ListItem_MiniInven : public ListItem {
public:
    void SetListItem(int iItemIndex, bool bBoundType);
    void SetListItem(const std::shared_ptr<ItemLiveData_New>& LiveData); // none hides it
    void On_Off_BlurObj(bool IsOn, bool IsRaycastOn);                    // grey, and not chosen
    void Check_On_Off(bool bOnOff);
    void ClickListItem() override;

    Ref<ItemIcon_New> _ItemIcon;
    Ref<Text> _Text_ItemName, _Text_ItemStats, _Text_Count, _Text_MaxLock; // the last three explain
    Ref<Image> _Image_Blur;
    Ref<SceneObject> _Image_Selected, _Obj_ItemExplain;

private:
    bool Show(int index, bool isBound);
    void Explain(int index);
    std::array<std::string, 3> EffectOf(int index) const;
};
