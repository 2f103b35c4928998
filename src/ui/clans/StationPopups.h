// Popups of the clan's stations: giving money for a station, who gave how much, what the stations brought in, and
// sharing that income.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "protocol/enums/Hud.h"
#include "ui/framework/UICon.h"

class Image;
class ListItem_Munpa_SeasonRevenue;
class ListItem_Munpa_StationRank;
class Slider_Animation;
class Text;
enum class PayType : int32_t;

// Asks how much the clan gives for a station, in one currency.
class Control_PayCount : public UICon {
public:
    using UICon::Open;
    void Open(int stationidx, PayType payType);
    void ClickPlus(int Num); // Num: how many steps the slider moves
    void ClickMax();
    void ClickConfirm();

    Ref<Image> image_Icon;
    Ref<Text> Text_Name, Text_GoodsCount, Text_CurValue, Text_CurPoint, Text_1Plus, Text_10Plus;
    Ref<Slider_Animation> _slider_Animation;

protected:
    void Created() override;

private:
    void SetGoods(); // shows what the clan has of that currency, and how much it can give
    void Event_SliderValueChanged(float value);
    void Comfirm_Pay(bool confirm);

    PayType costType{};
    int stationIdx = 0;
    int _i32DonationCount = 0; // the chosen amount of money
};

// Asks in which currency the clan gives.
class Control_Pay : public UICon {
public:
    using UICon::Open;
    void Open(int station);
    void Close() override;
    void ClickPayGoods(PayType type); // chooses the currency
    void ClickPay();                  // goes on to Control_PayCount

    Ref<::Control_PayCount> _Control_PayCount;
    Ref<Image> Img_SelectedType;
    List<Ref<SceneObject>> Obj_Goods; // one for each PayType

private:
    int stationIdx = 0;
    PayType currentType{};
};

// Asks who gets the income of a station.
class Control_ManagePrepare : public UICon {
public:
    using UICon::Open;
    void Open(int64_t coin, int diamond); // the income that is shared out
    void ClickCheckBox(PrepareSet type);
    void ClickConfirm();

    List<Ref<SceneObject>> Obj_checkMark;   // one for each PrepareSet
    Ref<Text> Text_MasterSum, Text_EachSum; // who gets how much, for both choices
    Ref<Text> Text_Rest;

private:
    void ConfirmPrepare(bool confirm);

    PrepareSet currentSet = PrepareSet::None;
    // The income that is shared out.
    int64_t stationCoin = 0;
    int stationDiamond = 0;
};

// Lists which clans have given most for a station.
class Control_ContributeRank : public UICon {
public:
    using UICon::Open;
    void Open(const SP_STATION_OBLATION_RANK& ranking);

    List<Ref<ListItem_Munpa_StationRank>> ListItem_Rank;
    Ref<SceneObject> Obj_NoneList;
};

// Lists what the clan's stations have brought in, season by season.
class Control_SeasonRevenue : public UICon {
public:
    void Open() override;
    void SetRevenue(const SP_STATION_INFO& info);

    List<Ref<ListItem_Munpa_SeasonRevenue>> list_SeasonRevenue;
    Ref<SceneObject> Obj_NoneList;
};
