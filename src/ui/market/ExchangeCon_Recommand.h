// A short list below the favourites of the market, with things of the chosen zone. There are two of them: what the
// market recommends to the player, and what was put up last.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Shops.h"

#include <span>

class Button;
class Image;
class ItemIcon_New;
class Text;
enum class ZoneTab : int32_t;

class ListItem_ExchangeCon_Recommand : public Component {
public:
    void Set(const Trade_Item_New& NewData, bool isRecommended); // hidden for what the client doesn't know
    void Off();
    void UpdateFavorite();

    void Click_FocusOn(); // to its sales
    void ClickFavorite();
    void ClickListItem(); // looks for it

    Ref<ItemIcon_New> itemicon;
    Ref<Text> Text_Name, Base_Option, Text_Price, Text_Button;
    Ref<Image> Image_Button, Image_Favorite, Image_Currency;
    Ref<Button> _Button;

    ListItem_ExchangeCon_Recommand() : Component(Steps::None) {}

private:
    int item = 0;
};

class ExchangeCon_Recommand : public Component {
public:
    void Open(ZoneTab of, bool isAwaited); // with what is known, while the server is asked or not
    void SetData(ZoneTab zone, std::span<const Trade_Item_New> TradeList);
    void EndLoading(bool wasAnswered = true); // nothing more will come
    void UpdateFavorite();

    bool IsRecommended = false; // tells what things are; the other one what they cost
    List<Ref<ListItem_ExchangeCon_Recommand>> List_ListItem;
    Ref<SceneObject> On_EmptyObj, On_Loading, On_Failed;

    ExchangeCon_Recommand() : Component(Steps::None) {}

private:
    void Show();

    Dictionary<int, List<Trade_Item_New>> BeforeData; // by zone
    ZoneTab zone{};
    enum class Answer { Came, Awaited, Failed } answer{}; // the last one
};
