#include "ui/market/MarketRequest.h"

#include "game/GameMain.h"
#include "net/NetworkMain.h"

void MarketRequest::Send() const {
    Game().networkMain->ExchangeProcess_New(Type, Search, Category, DetailType, 0, 0, 0, 0, 0, LeastStep, MostStep, 0,
                                            0, 0, 0, 0, Sort, Page, Sale, Item, Unique, Count, Price, ToInt(Zone),
                                            TradeType, Password);
}
