#pragma once

#include <memory>

#include "Common.pb.h"
#include "engine/ui/Widgets.h"

// What an opened mail shows below its row.

// The text and what is attached. The button "btn_getreward" is for taking that, or to delete the mail when
// nothing of it can be taken here.
std::shared_ptr<engine::Widget> makeMailDetail(const proto::MailInfo& mail);
bool hasTakeButton(const proto::MailInfo& mail);

// A company's offer, with the button "btn_consume" to take it.
std::shared_ptr<engine::Widget> makeAdvertDetail(const proto::MailInfo& mail);
