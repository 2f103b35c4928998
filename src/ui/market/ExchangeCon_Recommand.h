// A short list below the market's favourites. There are two: items that the market recommends to the player, and items
// that were put up last.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Shops.h"

#include <span>

class Button;
class Image;
class ItemIcon_New;
class Text;
class UILoadingControler;
enum class ZoneTab : int32_t;

class ListItem_ExchangeCon_Recommand : public Component {
public:
    void Set(const Trade_Item_New& NewData, bool isRecommended); // hides the row if the client doesn't know the item
    void Off();
    void UpdateFavorite();

    void Click_FocusOn(); // shows the sales of the item
    void ClickFavorite();
    void ClickListItem(); // searches for the item, or shows its sales; see IsSerch

    Ref<ItemIcon_New> itemicon;
    Ref<Text> Text_Name, Base_Option, Text_Price, Text_Button;
    Ref<Image> Image_Button, Image_Favorite, Image_Currency;
    Ref<Button> _Button;
    bool IsSerch = true; // false in a layout: a press on the row shows the sales

    ListItem_ExchangeCon_Recommand() : Component(Steps::None) {}

private:
    int item = 0;
};

class ExchangeCon_Recommand : public Component {
public:
    void Open(ZoneTab of, bool isAwaited); // shows what is already known; isAwaited: the server was asked for new data
    void SetData(ZoneTab zone, std::span<const Trade_Item_New> TradeList);
    void EndLoading(bool wasAnswered = true); // called when the request has ended, with or without an answer
    void UpdateFavorite();

    // True: the list of recommended items, which explains each item; the other list shows prices.
    bool IsRecommended = false;
    List<Ref<ListItem_ExchangeCon_Recommand>> List_ListItem;
    Ref<SceneObject> On_EmptyObj, On_Loading, On_Failed;
    Ref<UILoadingControler> LoadingUi; // comes beside On_Loading when the answer takes longer

    ExchangeCon_Recommand() : Component(Steps::None) {}

private:
    void Show();
    void ShowLoading(bool isLoading);

    Dictionary<int, List<Trade_Item_New>> BeforeData; // by market
    ZoneTab zone{};
    enum class Answer { Came, Awaited, Failed } answer{}; // what has come of the last request
};
