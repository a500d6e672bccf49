# The first visit to the perches.
stage hills
music calm
doll hina at=1.3,0,0.4
doll ren at=-1.5,0,0.6 turn=right
camera at=0,1.6,0 far=12
effect splash at=-4,4,0 times=0
fade in
hina: しっ。<wait=0.4>お天気の子が、来てる。 | Hush.<wait=0.4> There's a little weather about.
fly splash at=-1.5,2.6,0.6 time=1.2
attach splash ren at=0,2.6,0
emote ren question
ren: どこ？ | Where?
walk ren at=-0.4,0,0.6 time=0.6
hina: レンの、あたまの上。 | On your head.
trigger splash 1
effect splash off
emote hina silence
hina: ……行っちゃった。あみがあれば、\n止まり木までつれてこられるよ。 | …Gone. With a net you could bring them here to the perch.
ren: かごじゃなくて、止まり木なんだ。 | A perch, not a cage?
hina: 帰りたくなったら、帰れるように。 | So that they can leave when they like.
fade out
