// For developers, in the settings: switches parts of the field off, to see what it costs to draw them. The switches are
// kept until the client closes.
#pragma once

#include "ui/settings/SettingPanel.h"

class SettingCon_Test : public SettingPanel {
public:
    void Open(); // applies all switches again

    void SetTerrain();
    void SetTerrainDetail();
    void SetObject();
    void SetEffect(); // only for effects that begin from now on
    void SetShadow();
    void SetNPCModel();
    void SetPCModel();
    void SetSinsuModel();
    void SetHorseModel();
    void SetPostProcessing();

    // setting: 0 off, 1 on
    void ClickTerrain(int setting);
    void ClickTerrainDetail(int setting);
    void ClickObject(int setting);
    void ClickEffect(int setting);
    void ClickShadow(int setting);
    void ClickNPCModel(int setting);
    void ClickPCModel(int setting);
    void ClickSinsuModel(int setting);
    void ClickHorseModel(int setting);
    void ClickPostProcessing(int setting);

    Buttons Button_Terrain, Button_TerrainDetail, Button_Object, Button_Effect, Button_Shadow, Button_NPCModel,
        Button_PCModel, Button_SinsuModel, Button_HorseModel, Button_PostProcessing;
};
