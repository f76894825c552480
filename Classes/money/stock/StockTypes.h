#pragma once

#include "Common.pb.h"

// The shares of several enterprises, as the server lists them.
using StockList = google::protobuf::RepeatedPtrField<proto::StockInfo>;

struct StockTrade {
    const proto::StockInfo& stock;
    int shares;
};

struct StockBet {
    enum Direction { Rise = 0, Fall = 1 };
    const proto::StockInfo& stock;
    Direction direction;
    int gold;
};
