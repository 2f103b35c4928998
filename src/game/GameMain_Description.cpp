// The fields that templates fill in, and the functions that the device calls by name.
#include "game/GameMain.h"

#include "engine/Audio.h"
#include "engine/template/Optional.h"
#include "game/MyCharacterEffect.h"
#include "requests/NetworkMain.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/field/GOPoolManager.h"
#include "world/field/MaterialPoolManager.h"
#include "world/field/NPCManage.h"
#include "world/field/PCManage.h"
#include "world/field/PetManage.h"

// Every manager that GameMain holds is listed here.
COMPONENT(GameMain, Component,
          FIELDS(_PlayerLight, audioSource, voiceAudioSource, playerControl, autoPlay, networkMain, pcManage, npcManage,
                 petManage, MyCharacterEff, PCPoolManager, NPCPoolManager, EffectPoolManager, FieldItemPoolManager,
                 PetPoolManager, ModelAfterimagePoolManager, MapObjectPoolManager, ModelPoolManager,
                 HorseModelPoolManager, ItemModelPoolManager, MaterialPoolManager_),
          ACTIONS(QuitApplication, TestDelayCheck, FB_Google_Error, SetAppleLogin, PayResultCall, PayResultCancel,
                  OnScreenRotaion))
// A phone calls these by their names: it was turned, its store or its sign-in has answered. Other devices never do.
OPTIONAL(GameMain, FB_Google_Error, SetAppleLogin, PayResultCall, PayResultCancel, OnScreenRotaion)
