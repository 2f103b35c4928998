// A short list of every kind of money that the player has. Its button opens and closes it.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class Text;
enum class enum_AllGoodsType : int32_t;

class ListItem_AllGoods : public Component {
public:
    void SetListItem(enum_AllGoodsType enumType);

    Ref<Image> _Image_Goods;
    Ref<Text> _Text_GoodsT, _Text_Goods; // the money's name and amount

    ListItem_AllGoods() : Component(Steps::None) {}

private:
    void Show(const std::shared_ptr<struct Sprite>& picture, const std::string& amount);
};

class UICon_AllGoods : public UICon {
public:
    void Open() override; // closes the list if it is open
    void Close() override;
    void UpdateAll(); // after an amount has changed

    List<Ref<ListItem_AllGoods>> _ListItem_AllGoods; // in the order of enum_AllGoodsType
    Ref<SceneObject> _Button_AllGoodsTr;             // an arrow, which is turned over while the list is open
};
