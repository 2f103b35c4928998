#include "game/GameMain.h"

#include "engine/Audio.h"
#include "engine/ui/Text.h"
#include "game/MyCharacterEffect.h"
#include "net/NetworkMain.h"

// A manager joins the fields as soon as its class exists.
COMPONENT(GameMain, Component,
          FIELDS(_PlayerLight, canvasBlurManager, audioSource, voiceAudioSource, SelectedName, SelectedBG,
                 LifeAction_AnimatorControler, networkMain, MyCharacterEff),
          ACTIONS(QuitApplication, TestDelayCheck, ClickAttackButton, PlayClipAtPoint_Deley,
                  AllMissionReward_ConfirmRecive, NextMissionReward, DeleyQuestComplete, DeleyQuestComplete_New,
                  OpenOfflineSuccesMessage, SetAutoQuest, FB_Google_Error, SetAppleLogin, PayResultCall,
                  PayResultCancel, OnScreenRotaion))
