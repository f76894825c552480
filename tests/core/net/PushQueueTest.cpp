#include <gtest/gtest.h>

#include "Common.pb.h"
#include "core/net/PushQueue.h"

namespace {

PushQueue::Arrival add(PushQueue& queue, int order) {
    auto push = std::make_unique<MessageWrapper>();
    push->message = std::make_unique<proto::PlayerLiveSMData>();
    push->id = order;
    return queue.add(order, std::move(push));
}

TEST(PushQueueTest, CountsOnWhenTheOrdersStartAgain) {
    PushQueue queue;
    for (int order = 1; order <= 65535; ++order) {
        ASSERT_EQ(add(queue, order), PushQueue::Arrival::Kept);
        ASSERT_EQ(queue.take()->id, order);
    }
    EXPECT_EQ(queue.expectedOrder(), 1);
    EXPECT_EQ(add(queue, 65535), PushQueue::Arrival::Released);
    EXPECT_EQ(add(queue, 1), PushQueue::Arrival::Kept);
    EXPECT_TRUE(queue.take());
}

TEST(PushQueueTest, KeepsOnlySoManyBehindAGap) {
    PushQueue queue;
    EXPECT_EQ(add(queue, 4097), PushQueue::Arrival::Kept);
    EXPECT_EQ(add(queue, 4098), PushQueue::Arrival::TooFarAhead);
    EXPECT_FALSE(queue.take());
}

}  // namespace
