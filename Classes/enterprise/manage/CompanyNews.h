#pragma once

namespace engine {
class Node;
}
namespace proto {
class GetTipMsgResponseData;
}

// Fills the list "newList" of a layout, whose rows "item_1" to "item_4" are the models of the kinds of news.
void fillCompanyNews(const engine::Node& screen, const proto::GetTipMsgResponseData& news);
