// Single items that the market points to: what it recommends, and what was put up lately. Whoever has such items hands
// them over with SetData; the server doesn't send any at the moment.
#pragma once

#include "protocol/Shops.h"
#include "ui/framework/UICon.h"

#include <span>

class Button;
class Image;
class ItemIcon_New;
class ListItem_Exchange_IndexList;
class Text;
class _TextData_ItemInfo_New;

// Their rows, which differ in what they tell of the item.
class ListItem_ExchangeCon_Recent_Regist : public Component {
public:
    void Set(const Trade_Item_New& NewData);
    void SetOwn() { Set(Trade_Item_New(_Data)); }
    void Off();
    void UpdateFavorite();
    void Click_FocusOn();
    void ClickFavorite();
    void ClickListItem();

    Trade_Item_New _Data;
    const _TextData_ItemInfo_New* _TextData = nullptr;
    Ref<ItemIcon_New> itemicon;
    Ref<Image> Image_BackGround, Image_Button, Image_Favorite;
    Ref<Text> Text_Name, Base_Option, Text_Price, Text_Button;
    Ref<Button> _Button;
    Ref<ListItem_Exchange_IndexList> indexList; // never seen; does the work of the star, in the server's own market
    bool IsSerch = true;                        // a press looks for the item; else it opens its sales

    ListItem_ExchangeCon_Recent_Regist() : Component(Steps::None) {}

protected:
    void Created() override;
    std::string StatLine(bool needsPercent) const;
    virtual std::string Option() const { return StatLine(true); }
    virtual bool ShowsPrice() const { return true; }
};
class ListItem_ExchangeCon_Recommand : public ListItem_ExchangeCon_Recent_Regist {
protected:
    std::string Option() const override;
    bool ShowsPrice() const override { return false; }
};

class ExchangeCon_Recent_Regist : public Component {
public:
    void Open();
    void Close();
    void ReQuest_Recent_Regist();
    void SetData(std::span<const Trade_Item_New> TradeList);

    List<Ref<ListItem_ExchangeCon_Recent_Regist>> List_ListItem;
    Ref<SceneObject> On_EmptyObj, On_Loading;

    ExchangeCon_Recent_Regist() : Component(Steps::None) {}
};

class ExchangeCon_Recommand : public Component {
public:
    void Open();
    void Close();
    void ReQuest_Recent_Regist();
    void SetData(const List<Trade_Item_New>& TradeList);

    List<Ref<ListItem_ExchangeCon_Recommand>> List_ListItem;
    Ref<SceneObject> On_EmptyObj, On_Loading;
    float ReQuestCoolTime = 10, LastTime = 0;
    std::optional<List<Trade_Item_New>> BeforeData;

    ExchangeCon_Recommand() : Component(Steps::None) {}

private:
    bool MayAsk() const;
};
