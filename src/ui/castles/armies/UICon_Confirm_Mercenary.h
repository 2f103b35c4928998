// Sets up the army that a clan raises for the battle of servers: what its people get, and who may join.
#pragma once

#include "ui/framework/UICon.h"

class InputField;
class Text;

class UICon_Confirm_Mercenary : public UICon {
public:
    using UICon::Open;
    // As it is now: the per cent of the tariffs that its people get, the least power, and a place of _Accession_Check.
    void Open(int iTariff, int iPower, int iAccess);

    // --- Presses
    void ClickTariff(int iType);
    void ClickAccession(int iType);
    void ClickPower();            // takes the typed limit over, without sending it
    void ClickMercenarySetting(); // sends all

    Ref<Text> _Text_Title, _Text_TariffTitle, _Text_PowerTitle, _Text_AccessionTitle;
    List<Ref<SceneObject>> _Tariff_Check, _Accession_Check;
    List<Ref<Text>> _Text_Tariff, _Text_Accession;
    Ref<InputField> _InputField_Power;

    int _iTariffType = 0, _iPower = 0, _iAccession = 0;

protected:
    void Created() override;

private:
    std::optional<int> TypedPower() const;
};
