# At the post, a little later.
bg town
music calm
enter hina at=180 time=0 &
enter ren at=-180 time=0 &
fade in
ren glad: レン・アカツキ、ただいま到着！ | Ren Akatsuki, reporting for work!
hina closed: 三分の遅刻。しかも、ずぶぬれ。 | Three minutes late, and dripping.
sound paper
hina glad: 新人さんに、小包がひとつ。\n局長からだよ。 | But there's a parcel for the newcomer. It's from the postmaster.
ren startled: まだ配達してないのに、\n先に届いちゃった！ | I haven't delivered a thing, and I've been delivered to!
fade out
