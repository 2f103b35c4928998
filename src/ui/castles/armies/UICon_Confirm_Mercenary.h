// Lets the leader of a clan set up its army for the battle between servers: the members' share of the taxes, and who
// may join.
#pragma once

#include "ui/framework/UICon.h"

class InputField;
class Text;

class UICon_Confirm_Mercenary : public UICon {
public:
    using UICon::Open;
    // The present settings: the members' share of the taxes in percent, the least power of members, and the index of
    // the chosen box in _Accession_Check.
    void Open(int iTariff, int iPower, int iAccess);

    // --- Presses
    void ClickTariff(int iType);
    void ClickAccession(int iType);
    void ClickPower();            // confirms the typed limit, but doesn't send it yet
    void ClickMercenarySetting(); // sends all settings

    Ref<Text> _Text_Title, _Text_TariffTitle, _Text_PowerTitle, _Text_AccessionTitle;
    List<Ref<SceneObject>> _Tariff_Check, _Accession_Check;
    List<Ref<Text>> _Text_Tariff, _Text_Accession;
    Ref<InputField> _InputField_Power;

    int _iTariffType = 0, _iAccession = 0; // the places of the chosen boxes

protected:
    void Created() override;

private:
    std::optional<int> TypedPower() const;
};
